import { ColorTheme, FontSizeStyles, Fonts } from '@/theme';
import type { AlertButton, ShowAlert } from './types';

const buttonColors = {
  default: ColorTheme.BLUE_700,
  cancel: ColorTheme.GREY_PRIMARY,
  destructive: ColorTheme.Red_error_enabled,
} as const;

const size = (name: keyof typeof FontSizeStyles) => {
  const { fontSize, lineHeight } = FontSizeStyles[name];
  return { fontSize: `${fontSize}px`, lineHeight: `${lineHeight}px` };
};

function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  style: Partial<CSSStyleDeclaration>,
  text?: string,
): HTMLElementTagNameMap[K] {
  const made = document.createElement(tag);
  Object.assign(made.style, style);
  if (text) made.textContent = text;
  return made;
}

/** The browser's own modal dialog: it lies above every screen and keeps the focus, as a system's alert does. */
export const showAlert: ShowAlert = (title, message, buttons = [{ text: 'OK' }]) => {
  const dialog = element('dialog', {
    width: 'min(312px, calc(100vw - 48px))',
    margin: 'auto',
    padding: '20px',
    boxSizing: 'border-box',
    border: 'none',
    borderRadius: '16px',
    background: ColorTheme.WHITE,
    color: ColorTheme.BLACK,
    fontFamily: Fonts.Inter.Regular,
  });
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);

  const close = (button?: AlertButton) => {
    // Closing gives the focus back.
    dialog.close();
    dialog.remove();
    button?.onPress?.();
  };
  const cancel = () => close(buttons.find(({ style }) => style === 'cancel'));
  dialog.addEventListener('cancel', cancel);
  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    // The key was meant for the dialog: it must not close the screen below, too.
    event.preventDefault();
    cancel();
  });

  const row = element('div', { display: 'flex', flexWrap: 'wrap', justifyContent: 'flex-end', gap: '8px' });
  row.style.marginTop = '20px';
  for (const button of buttons) {
    const pressable = element(
      'button',
      {
        minHeight: '44px',
        padding: '10px 12px',
        border: 'none',
        background: 'none',
        color: buttonColors[button.style ?? 'default'],
        fontFamily: Fonts.Inter.Medium,
        ...size('16_20'),
      },
      button.text,
    );
    pressable.addEventListener('click', () => close(button));
    row.append(pressable);
  }

  dialog.append(element('div', { fontFamily: Fonts.Inter.Medium, ...size('16_24') }, title));
  if (message) {
    dialog.append(element('div', { marginTop: '8px', ...size('14_20') }, message));
  }
  dialog.append(row);
  document.body.append(dialog);
  dialog.showModal();
};
