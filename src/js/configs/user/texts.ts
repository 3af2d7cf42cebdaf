export const USER_MODEL_DETAIL_TEXT_MAP = {
  USER: 'Пользователь',
  PROFILE: 'Профиль',
  WITHOUT_NAME: 'Без имени',
  MORE_INFORMATION: 'Больше информации',
  LESS_INFORMATION: 'Меньше информации',
  LOGOUT: 'Выйти из приложения',
  BUSINESS_CARD_PDF: 'Визитка (pdf)',
  BUSINESS_CARD_PDF_WITHOUT_PHOTO: 'Визитка без фото (pdf)',
  BUSINESS_CARD: 'Визитка',
} as const;
