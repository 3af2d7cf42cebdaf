'use dom';

import { Editor, isNodeEmpty } from '@tiptap/core';
import StarterKit from '@tiptap/starter-kit';
import type { DOMProps } from 'expo/dom';
import { useEffect, useReducer, useRef, useState } from 'react';
import { cleanHtml } from '@/utils/html';
import { keptMarkup } from './keptMarkup';
import { editorStyles } from './styles';
import { Toolbar } from './toolbar';

export interface RichTextEditorProps {
  /** The text when the editor opens. */
  html: string;
  /** The current text. A phone may end the editor's page in the background, and reopens it with this text. */
  typed: string;
  placeholder: string;
  /**
   * Called after every change. A text that is the same as at first is reported as the unchanged `html`, and
   * an empty one as "".
   */
  onChange: (html: string) => Promise<void>;
  dom?: DOMProps;
}

/** Edits HTML in place, with its toolbar above it. */
export default function RichTextEditor({ html, typed, placeholder, onChange }: RichTextEditorProps) {
  const place = useRef<HTMLDivElement>(null);
  const [editor, setEditor] = useState<Editor>();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isChanged = useRef(false);

  useEffect(() => {
    const made = new Editor({
      element: place.current,
      extensions: [
        StarterKit.configure({ trailingNode: false, link: { openOnClick: false } }),
        ...keptMarkup,
      ],
      content: cleanHtml(html),
      editorProps: { attributes: { role: 'textbox', 'aria-multiline': 'true', 'aria-label': placeholder } },
      onTransaction: redraw,
    });
    const first = made.getHTML();
    made.on('update', () => {
      isChanged.current = true;
      const now = made.getHTML();
      const isErased = isNodeEmpty(made.state.doc, { ignoreWhitespace: true });
      if (now === first) void onChange(html);
      else void onChange(isErased ? '' : now);
    });
    setEditor(made);
    return () => made.destroy();
  }, []);

  useEffect(() => {
    if (typed !== html && !isChanged.current) editor?.commands.setContent(cleanHtml(typed));
  }, [editor, typed]);

  return (
    <div className="rich-text">
      <style>{editorStyles}</style>
      <Toolbar editor={editor} />
      <div className="page">
        {editor?.isEmpty ? <div className="placeholder">{placeholder}</div> : null}
        <div ref={place} />
      </div>
    </div>
  );
}
