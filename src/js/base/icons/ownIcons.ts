interface Drawing {
  d: string;
  /** A brand's own colour. The line colour of the button around the icon does not change it. */
  brand?: string;
  /** Drawn as a line, like the icons of the library. */
  outlined?: true;
}

const bubble =
  'M12 3c5 0 9 3.4 9 7.7s-4 7.7-9 7.7c-1 0-1.9-.1-2.8-.4l-4.7 2.5.9-4.3A7.3 7.3 0 0 1 3 10.7C3 6.4 7 3 12 3Z';

/** Drawings of our own on 24 by 24. The first closed line is the silhouette, the further ones are holes in it. */
export const ownIcons = {
  Cian: {
    d: 'M12 21.5s7.5-6 7.5-11.5a7.5 7.5 0 0 0-15 0c0 5.5 7.5 11.5 7.5 11.5ZM8.5 10 12 7l3.5 3v3.5h-7Z',
    outlined: true,
  },
  DoneFilled: {
    d: 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm-1.6 14.3-4-4 1.5-1.5 2.5 2.5 5.7-5.7 1.5 1.5Z',
  },
  FilledCross: {
    d: 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm4.2 12.7-1.5 1.5L12 13.5l-2.7 2.7-1.5-1.5 2.7-2.7-2.7-2.7 1.5-1.5 2.7 2.7 2.7-2.7 1.5 1.5-2.7 2.7Z',
  },
  LocationFilled: { d: 'M12 22s8-6.4 8-12a8 8 0 1 0-16 0c0 5.6 8 12 8 12Zm0-9a3 3 0 1 1 0-6 3 3 0 0 1 0 6Z' },
  Metro: { d: 'M3 12a9 9 0 1 0 18 0 9 9 0 0 0-18 0M8 15.5v-7l4 5 4-5v7', outlined: true },
  Telegram: { d: bubble, brand: '#2AABEE' },
  Viber: { d: bubble, brand: '#7360F2' },
  Whatsup: { d: bubble, brand: '#25D366' },
  ZQLogo: {
    d: 'M12 1.5 22.5 9.6V20a2.5 2.5 0 0 1-2.5 2.5H4A2.5 2.5 0 0 1 1.5 20V9.6ZM7.5 10.5v2.4h5L7 18v2h10v-2.4h-5.4L17 12.5v-2Z',
  },
} satisfies Record<string, Drawing>;

export type OwnIconName = keyof typeof ownIcons;

export const ownIcon = (name: OwnIconName): Drawing => ownIcons[name];
