export { toMainUserSettings, UsersModel } from './UsersModel';
