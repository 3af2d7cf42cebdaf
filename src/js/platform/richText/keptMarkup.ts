import { Mark, mergeAttributes, Node } from '@tiptap/core';

const attributes = (...names: string[]) => Object.fromEntries(names.map((name) => [name, { default: null }]));

/** Pictures and coloured words come with texts written elsewhere: they cannot be made here, and must not get lost. */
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
    parseHTML: () => [{ tag: 'span[style]' }, { tag: 'span[class]' }],
    renderHTML: ({ HTMLAttributes }) => ['span', mergeAttributes(HTMLAttributes), 0],
  }),
];
