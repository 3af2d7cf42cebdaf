/*
 * Draws the editor's buttons from one table of actions. The `run` of an action serves twice: on a
 * chain from `can()`, which changes nothing, to decide whether the button is enabled, and on a
 * real chain when it is pressed. No state is kept here, so the parent must render again after each
 * transaction for the buttons to follow the selection.
 */
import type { ChainedCommands, Editor } from '@tiptap/core';
import Bold from 'lucide-react-native/icons/bold';
import Italic from 'lucide-react-native/icons/italic';
import BulletList from 'lucide-react-native/icons/list';
import Outdent from 'lucide-react-native/icons/list-indent-decrease';
import Indent from 'lucide-react-native/icons/list-indent-increase';
import OrderedList from 'lucide-react-native/icons/list-ordered';
import Redo from 'lucide-react-native/icons/redo-2';
import Strike from 'lucide-react-native/icons/strikethrough';
import Underline from 'lucide-react-native/icons/underline';
import Undo from 'lucide-react-native/icons/undo-2';
import { ColorTheme } from '@/theme';

interface Action {
  /**
   * Also the React key of the button, so it must be unique in the table.
   */
  label: string;
  Icon: typeof Bold;
  /**
   * Only adds its command and returns the chain; the caller runs it, as the check and the press
   * need different chains.
   */
  run: (chain: ChainedCommands) => ChainedCommands;
  /** The mark or list that it switches. */
  switches?: string;
}

/**
 * The order here is the order on the screen. Actions without `switches` get no pressed state.
 */
const actions: readonly Action[] = [
  { label: 'Отменить', Icon: Undo, run: (chain) => chain.undo() },
  { label: 'Повторить', Icon: Redo, run: (chain) => chain.redo() },
  { label: 'Жирный', Icon: Bold, run: (chain) => chain.toggleBold(), switches: 'bold' },
  { label: 'Курсив', Icon: Italic, run: (chain) => chain.toggleItalic(), switches: 'italic' },
  { label: 'Подчеркнутый', Icon: Underline, run: (chain) => chain.toggleUnderline(), switches: 'underline' },
  { label: 'Зачеркнутый', Icon: Strike, run: (chain) => chain.toggleStrike(), switches: 'strike' },
  {
    label: 'Нумерованный список',
    Icon: OrderedList,
    run: (chain) => chain.toggleOrderedList(),
    switches: 'orderedList',
  },
  {
    label: 'Маркированный список',
    Icon: BulletList,
    run: (chain) => chain.toggleBulletList(),
    switches: 'bulletList',
  },
  { label: 'Уменьшить отступ', Icon: Outdent, run: (chain) => chain.liftListItem('listItem') },
  { label: 'Увеличить отступ', Icon: Indent, run: (chain) => chain.sinkListItem('listItem') },
];

/**
 * Until the editor exists, the buttons are drawn disabled. Later each depends on the selection: in
 * the first item of a list the indent button is disabled, as there is no item above to nest under,
 * and in the second it is enabled.
 */
export function Toolbar({ editor }: { editor: Editor | undefined }) {
  return (
    <div role="toolbar" aria-label="Оформление" className="toolbar">
      {actions.map(({ label, Icon, run, switches }) => (
        <button
          key={label}
          type="button"
          aria-label={label}
          aria-pressed={switches ? editor?.isActive(switches) : undefined}
          disabled={!editor || !run(editor.can().chain()).run()}
          // The text keeps its selection, and the keyboard stays.
          onPointerDown={(event) => event.preventDefault()}
          onClick={() => editor && run(editor.chain().focus()).run()}
        >
          <Icon size={20} strokeWidth={1.75} color={ColorTheme.BLACK} />
        </button>
      ))}
    </div>
  );
}
