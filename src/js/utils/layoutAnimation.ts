import { LayoutAnimation } from 'react-native';

const { Types, Properties } = LayoutAnimation;
const fade = { type: Types.easeOut, property: Properties.opacity };

/** Animates the next change of the screen's layout: the new fades in, the rest makes room. */
export const LayoutAnimationNext = () =>
  LayoutAnimation.configureNext({
    duration: 200,
    create: fade,
    update: { type: Types.easeOut },
    delete: fade,
  });

/** The same for parts that come and go above others: these grow from their top edge. */
export const VerticalLayoutAnimationNext = () =>
  LayoutAnimation.configureNext({
    duration: 200,
    create: { type: Types.easeOut, property: Properties.scaleY },
    update: { type: Types.easeOut },
    delete: fade,
  });
