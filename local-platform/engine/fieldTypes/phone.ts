/*
 * Stores a phone number as a country code and a text of digits, kept apart so that a filter can
 * test them separately. Sorting and searching use both joined together.
 */
import { digits } from '../../words';
import { type FieldType, record, Wrong } from './fieldType';

export const PHONE_CODES = [
  { id: '+7', country: { title: 'Россия' } },
  { id: '+375', country: { title: 'Беларусь' } },
  { id: '+374', country: { title: 'Армения' } },
  { id: '+996', country: { title: 'Киргизия' } },
];

interface Phone {
  code: string;
  value: string;
  type: string;
}

export const phone: FieldType<Phone> = {
  keep(sent) {
    const { value, code_id, type_id } = record(sent);
    // The number must be sent as an integer, without its country code. Five digits are the minimum
    // for every country, and +7 needs exactly ten.
    if (!Number.isInteger(value) || digits(value).length < 5 || type_id !== 'mobile')
      throw new Wrong('Неверный номер телефона.');
    if (!PHONE_CODES.some(({ id }) => id === code_id)) throw new Wrong('Неизвестный код страны.');
    if (code_id === '+7' && digits(value).length !== 10) throw new Wrong('Номер должен состоять из 10 цифр.');
    return { code: String(code_id), value: digits(value), type: 'mobile' };
  },
  sample: (plain) => ({ code: '+7', value: digits(plain), type: 'mobile' }),
  show: ({ code, value, type }) => ({ type, code: PHONE_CODES.find(({ id }) => id === code), value }),
  // The wanted digits only have to begin the number, so 916 finds all numbers starting with it.
  // Without a code_id any country fits.
  meets({ code, value }, wanted) {
    const { code_id, phone } = record(wanted);
    return (code_id == null || code === code_id) && value.startsWith(digits(phone));
  },
  order: ({ code, value }) => `${code}${value}`,
  text: ({ code, value }) => `${code}${value}`,
};
