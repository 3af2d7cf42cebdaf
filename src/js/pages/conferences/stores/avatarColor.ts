import { ColorTheme } from '@/theme';

const COLORS = [
  ['bcбвгд', ColorTheme.BLUE_300],
  ['efghзийк', ColorTheme.Red_300],
  ['klmnopнопрс', ColorTheme.YELLOW_300],
  ['stuvwxyфхцчшщъыьэю', ColorTheme.PURPLE_300],
] as const;

/** The background of a conference's initials, by the first letter of its title. */
export function avatarColorOf(title: string) {
  const letter = title.charAt(0).toLowerCase() || 'а';
  return COLORS.find(([letters]) => letters.includes(letter))?.[1] ?? ColorTheme.TURQUOISE_300;
}
