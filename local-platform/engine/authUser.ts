import type { Account } from '../samples/accounts';
import { organizationOf, positionOf } from '../samples/organization';

/** The signed-in user as the session's init data describe them. */
export const authUser = (account: Omit<Account, 'password'>, avatar: string | null = null) => {
  const { id, lastname, firstname, secondname, gender, email, phone, role, roleTitle, timezone, locality } =
    account;
  const fio = `${lastname} ${firstname} ${secondname}`.trim();
  const position = positionOf(account.positionId);
  return {
    id,
    fio,
    fi: `${lastname} ${firstname}`,
    title: fio,
    fullname: fio,
    lastname,
    firstname,
    secondname,
    gender,
    email,
    phone,
    avatar,
    active: true,
    // Marketers may not see a deal's client.
    abilities: role === 'Marketing' ? [] : ['deal_contact_view'],
    department_id: account.departmentId,
    position_id: account.positionId,
    organization: organizationOf(account),
    roles: [{ id: account.positionId, title: roleTitle, name: role, abilities: [], level: 1, scope: 'own' }],
    signature: '',
    timezone,
    locality,
    structure: {
      value: { id, title: fio, app: { alias: 'users' }, link: `/user/${id}` },
      relationship_badge: {
        fields: [{ external_id: 'position_id', type: 'relation', values: [{ value: position }] }],
      },
    },
  };
};
