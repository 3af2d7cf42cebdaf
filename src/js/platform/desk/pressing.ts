import { wait } from '@/utils/wait';
import { finishTyping, isTyping } from '../keyboard';

/** The bar with a screen's main button stands behind all of its fields. */
const mainButton = () =>
  [...document.querySelectorAll<HTMLElement>('[aria-keyshortcuts="Control+S"]:not([inert] *)')].at(-1);

async function save(event: KeyboardEvent) {
  // In a Russian layout the key gives another letter.
  if (event.code !== 'KeyS' || !(event.ctrlKey || event.metaKey) || event.altKey || event.shiftKey) return;
  if (!mainButton() && !isTyping()) return;
  event.preventDefault();
  if (event.repeat) return;
  const input = isTyping() ? document.activeElement : undefined;
  if (input) await finishTyping();
  // A card's bar follows the first change after a moment.
  for (let turn = 0; !mainButton() && document.activeElement === input && turn < 30; turn++) await wait(50);
  mainButton()?.click();
}

export const letKeySave = () => addEventListener('keydown', (event) => void save(event), true);
