export {
  type AppAlias,
  type ApplicationInfo,
  type AppRouteBanner,
  type AppRouteEntry,
  type AppRouteIcon,
  AppRoutesDictionary,
  type CardScreenName,
  type ListScreenName,
} from './AppRoutesDictionary';
