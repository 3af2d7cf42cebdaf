export { RoleName } from './RoleName';
export { User, type UserOrganization, type UserRecord } from './User';
