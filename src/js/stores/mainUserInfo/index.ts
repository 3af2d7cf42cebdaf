export {
  MainUserInfoStore,
  mainUserInfoStore,
  type UserLocality,
  useMainUserInfoStore,
} from './MainUserInfoStore';
