export const externalObjectAlias = 'external-object';

/** Aliases of the statuses of an external object. */
export const EavExternalObjectStatus = {
  active: 'external_objects_active',
  inactive: 'external_objects_inactive',
} as const;

/** The name of the action for analytics. Its spelling must stay. */
export const EExternalObjectActions = { crateObjectRealty: 'crateObjectRealty' } as const;

/** The fields that the user fills in to create an object of the agency from an external one. */
export const EExternalObjectModelFields = {
  contact_name: 'contact_name',
  contact_phone: 'contact_phone',
  date_next_contact: 'date_next_contact',
} as const;
