import { wait } from '@/utils/wait';
import { finishTyping, isTyping } from '../keyboard';

/** The last button that names the keys: the bar with a screen's main button comes after all its fields. */
const buttonOf = (keys: 'Control+S' | 'Control+Enter') =>
  [...document.querySelectorAll<HTMLElement>(`[aria-keyshortcuts="${keys}"]:not([inert] *)`)].at(-1);

const mainButton = () => buttonOf('Control+S');

async function save(event: KeyboardEvent) {
  // In a Russian layout the key gives another letter.
  if (event.code !== 'KeyS' || !(event.ctrlKey || event.metaKey) || event.altKey || event.shiftKey) return;
  if (!mainButton() && !isTyping()) return;
  event.preventDefault();
  if (event.repeat) return;
  const input = isTyping() ? document.activeElement : undefined;
  if (input) await finishTyping();
  // A card shows the bar with its main button a moment after the first change.
  for (let turn = 0; !mainButton() && document.activeElement === input && turn < 30; turn++) await wait(50);
  mainButton()?.click();
}

/** Sends the message that is being typed. */
function send(event: KeyboardEvent) {
  // While an input method composes a word, Enter belongs to it.
  if (event.key !== 'Enter' || !(event.ctrlKey || event.metaKey) || event.isComposing || !isTyping()) return;
  const arrow = buttonOf('Control+Enter');
  if (!arrow) return;
  event.preventDefault();
  if (!event.repeat) arrow.click();
}

export function letKeysPress() {
  addEventListener('keydown', (event) => void save(event), true);
  addEventListener('keydown', send, true);
}
