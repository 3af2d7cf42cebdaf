export const contactAlias = 'contact';

export const EContactFields = {
  first_name: 'first_name',
  last_name: 'last_name',
  main_phone: 'main_phone',
  type_client: 'type_client',
} as const;
