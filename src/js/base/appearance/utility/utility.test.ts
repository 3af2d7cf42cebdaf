/*
 * Checks the style helpers, the palette and a few finished appearances through the folder's index.
 * The expected values are plain numbers and colours, so a change to a step, a colour or the merge
 * order fails here.
 */
import { FSett } from '@/theme';
import { AppearanceColorPalette, Appearances, fontApply, mixStyles, recolor, tw } from '.';

test.each([
  ['', {}],
  ['px-5 h-8', { paddingHorizontal: 20, height: 32 }],
  ['-ml-2 mr-2.5', { marginLeft: -8, marginRight: 10 }],
  ['mr-auto w-full', { marginRight: 'auto', width: '100%' }],
])('tw(%p)', (classes, style) => {
  expect(tw(classes)).toEqual(style);
});

test('later styles win, and a style whose condition fails is left out', () => {
  expect(tw(['p-0 rounded-lg', 'rounded-full'])).toEqual({ padding: 0, borderRadius: 9999 });
  expect(mixStyles([{ margin: 1 }, undefined, { margin: 2 }], [[{ margin: 3 }, false]])).toEqual({
    margin: 2,
  });
  // The size is spread last, so its 14 replaces the given font size of 1.
  expect(fontApply({ fontSize: 1 }, 'Inter-Medium', FSett['14_20'])).toEqual({
    fontFamily: 'Inter-Medium',
    fontSize: 14,
    lineHeight: 20,
  });
  const style = { color: 'red' };
  expect(recolor({ col: 'white' }, style)).toEqual({ color: '#FFFFFF' });
  // The style passed in must stay as it was, since appearances share their records.
  expect(style).toEqual({ color: 'red' });
});

test('a class that is not known is a mistake', () => {
  expect(() => tw('px-5 text-huge')).toThrow('text-huge');
});

test('the palette has 117 colours, with opacity as their last digits', () => {
  // Six families of 10 + 1 + 6 names make 102; nine greys and six opacities of black make 117.
  expect(Object.keys(AppearanceColorPalette)).toHaveLength(117);
  expect(AppearanceColorPalette['blue-.48']).toBe('#1D82F57A');
  expect(AppearanceColorPalette['blue-.100']).toBe(AppearanceColorPalette['blue-600']);
});

test('an appearance differs from the default only as it says', () => {
  expect(Appearances['default-red'].default.style).toEqual({
    ...Appearances.default.default.style,
    backgroundColor: '#E63C35',
  });
  expect(Appearances['icon-button'].default.style).not.toHaveProperty('backgroundColor');
  // `toBe` asks for the same object: a state that is not named is shared, not copied.
  expect(Appearances.tabs.disabled).toBe(Appearances.default.disabled);
});
