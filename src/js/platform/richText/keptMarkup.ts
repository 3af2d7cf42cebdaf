/*
 * Extends the editor's schema with tags and attributes it would otherwise drop when it parses a
 * text. Each entry pairs a parse rule with a render rule, so what is read from the HTML is written
 * back by `getHTML()`. Attributes default to null, and a null one is left out of the output.
 */
import { Extension, Mark, mergeAttributes, Node } from '@tiptap/core';

const attributes = (...names: string[]) => Object.fromEntries(names.map((name) => [name, { default: null }]));

const keptTag = (tag: string) =>
  Mark.create({
    name: tag,
    addAttributes: () => attributes('style'),
    parseHTML: () => [{ tag }],
    // The 0 marks where the marked content goes; `picture` has none, because an atom holds no
    // content.
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
  });

/**
 * Pictures, coloured, raised and marked words, and alignment. The editor cannot create them, but must keep
 * them in texts written elsewhere.
 */
export const keptMarkup = [
  Node.create({
    name: 'picture',
    group: 'inline',
    inline: true,
    atom: true,
    addAttributes: () => attributes('src', 'alt', 'width', 'height'),
    parseHTML: () => [{ tag: 'img[src]' }],
    renderHTML: ({ HTMLAttributes }) => ['img', HTMLAttributes],
  }),
  Mark.create({
    name: 'styled',
    addAttributes: () => attributes('style', 'class'),
    // A span with neither attribute matches no rule here: its text stays, its tag goes.
    parseHTML: () => [{ tag: 'span[style]' }, { tag: 'span[class]' }],
    renderHTML: ({ HTMLAttributes }) => ['span', mergeAttributes(HTMLAttributes), 0],
  }),
  ...['sup', 'sub', 'mark'].map(keptTag),
  Extension.create({
    name: 'alignment',
    addGlobalAttributes: () => [{ types: ['paragraph', 'heading'], attributes: attributes('style') }],
  }),
];
