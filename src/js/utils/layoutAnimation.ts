import { LayoutAnimation } from 'react-native';

const { Types, Properties } = LayoutAnimation;
const fade = { type: Types.easeOut, property: Properties.opacity };

/** Animates the next change of the layout: new views fade in, and the others move to their new places. */
export const LayoutAnimationNext = () =>
  LayoutAnimation.configureNext({
    duration: 200,
    create: fade,
    update: { type: Types.easeOut },
    delete: fade,
  });

/** Fades parts that come and go above others, and moves the rest along. */
export const VerticalLayoutAnimationNext = LayoutAnimationNext;
