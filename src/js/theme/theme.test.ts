import { Color, ColorTheme, FontSizeStyles, GlobalStyles, Typography } from '.';

const classes = Object.keys(GlobalStyles).filter((name) => /^(default|five)_/.test(name));

test.each([
  ['default_paddingHorizontal_4', { paddingHorizontal: 16 }],
  ['five_marginTop_3', { marginTop: 15 }],
  ['default_marginHorizontal_minus_2', { marginHorizontal: -8 }],
  ['five_marginHorizontal_minus_4', { marginHorizontal: -20 }],
  ['default_marginHorizontal_minus_0', { marginHorizontal: 0 }],
  ['default_padding_1_5', { padding: 6 }],
  ['default_marginVertical_05', { marginVertical: 2 }],
] as const)('the spacing class %s', (name, style) => {
  expect(GlobalStyles[name]).toEqual(style);
});

test('there are 156 spacing classes, and only the default unit has fractional steps', () => {
  expect(classes).toHaveLength(156);
  expect(classes.filter((name) => /^five_.*_(1_5|05)$/.test(name))).toEqual([]);
});

test('tokens that read alike keep their own values', () => {
  expect(ColorTheme.BLUE_0_48).toBe('rgba(147, 195, 250, 1)');
  expect(Color.text.status_blue).not.toBe(Color.static_fill.status_blue);
  expect(Object.keys(ColorTheme)).toHaveLength(73);
});

test('every size pair holds what its name says', () => {
  for (const [name, { fontSize, lineHeight }] of Object.entries(FontSizeStyles)) {
    expect(`${fontSize}_${lineHeight}`).toBe(name);
  }
  expect(Typography.title.m).toEqual({ fontFamily: 'Inter-Medium', fontSize: 16, lineHeight: 24 });
});
