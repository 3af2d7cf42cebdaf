export {
  type AppAlias,
  type ApplicationInfo,
  type AppRouteBanner,
  type AppRouteEntry,
  type AppRouteIcon,
  AppRoutesDictionary,
} from './AppRoutesDictionary';
