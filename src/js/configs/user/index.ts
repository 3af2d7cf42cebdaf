export { USER_MODEL_DETAIL_TEXT_MAP } from './texts';
export { UsersModel } from './UsersModel';
