export const externalObjectAlias = 'external-object';

/** Aliases of the statuses of an external object. */
export const EavExternalObjectStatus = {
  active: 'external_objects_active',
  inactive: 'external_objects_inactive',
} as const;

/** The analytics know the action by this name, so its spelling must stay. */
export const EExternalObjectActions = { crateObjectRealty: 'crateObjectRealty' } as const;

/** What is sent along when an object of the agency is made of an external one. */
export const EExternalObjectModelFields = {
  contact_name: 'contact_name',
  contact_phone: 'contact_phone',
  date_next_contact: 'date_next_contact',
} as const;
