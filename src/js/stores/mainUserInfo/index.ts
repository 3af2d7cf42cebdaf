export { mainUserInfoStore } from './MainUserInfoStore';
