export { Person, type PersonRecord } from './Person';
export { RoleName } from './RoleName';
export { User, type UserOrganization, type UserRecord } from './User';
export { UserRole, type UserRoleRecord } from './UserRole';
