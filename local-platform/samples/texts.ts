const OF_ANYBODY = [
  'Просит звонить после 18:00, в рабочее время не отвечает.',
  'Живёт в другом городе, все документы подписывает по доверенности через представителя — доверенность действует до конца года, копия лежит в файлах карточки.',
];

/** Notes about sellers and landlords. */
export const OWNER_NOTES = [...OF_ANYBODY, 'Торг уместен.'];

/** Notes about people who are looking for an object. */
export const SEEKER_NOTES = [
  ...OF_ANYBODY,
  'Рассматривает только свой район, с решением не торопится. Важны тихое место и удобный подъезд.',
];
