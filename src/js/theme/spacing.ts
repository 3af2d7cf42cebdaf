export const DEFAULT_SPACING = 4;
export const FIVE_SPACING = 5;

export const IMAGES_ASPECT_RATIO = { CARD_IMAGE: 1.64 } as const;

export const BorderRadius = { Mini: 4, Default: 8, Medium: 12, Large: 16, Extra_Large: 20 } as const;

export const ICON_SIZE = { Mini: 16, Default: 24, Medium: 32, Large: 64 } as const;
