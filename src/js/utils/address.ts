/** An address as lists and cards show it: all of the agency's are in one country. */
export const withoutCountry = (address: string) => address.replace('Россия, ', '');
