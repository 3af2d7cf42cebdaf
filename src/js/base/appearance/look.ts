import type { TextStyle, ViewStyle } from 'react-native';
import { completeStates } from './states';
import type { CellAppearance, PressableAppearance, StateName, StateTable } from './types';

/** A shorthand description of one state's style. The appearance tables are written in it. */
export interface Look {
  ground?: string;
  text?: string;
  icon?: string;
  /** The colour of a border one point wide. */
  border?: string;
  radius?: number;
  /** The vertical and the horizontal padding. */
  padding?: readonly [number, number];
  font?: TextStyle;
  opacity?: number;
  /** The background that an icon gets while it is held down. */
  highlight?: string;
  /** Keeps the contents together in the middle, where the element is wider than they are. */
  centred?: boolean;
}

type Further = Partial<Record<StateName, Look>>;

/** Removes undefined values, so that a state does not override those of `default` with them. */
function given<T extends object>(values: T): Partial<T> | undefined {
  const entries = Object.entries(values).filter(([, value]) => value !== undefined);
  return entries.length ? (Object.fromEntries(entries) as Partial<T>) : undefined;
}

const boxOf = (look: Look): ViewStyle | undefined =>
  given({
    backgroundColor: look.ground,
    borderColor: look.border,
    borderWidth: look.border && 1,
    borderRadius: look.radius,
    paddingVertical: look.padding?.[0],
    paddingHorizontal: look.padding?.[1],
    opacity: look.opacity,
    justifyContent: look.centred ? 'center' : undefined,
  } as ViewStyle);

const textOf = (look: Look): TextStyle | undefined => given({ ...look.font, color: look.text } as TextStyle);
const iconOf = (look: Look) => given({ Stroke: look.icon });

const stateRecords = <Record extends object>(
  draw: (look: Look) => Record,
  base: Look,
  pressed: Look,
  further: Further,
): StateTable<Record> =>
  completeStates<Record>(
    Object.fromEntries(
      Object.entries({ default: base, pressed, ...further }).map(([state, look]) => [state, draw(look)]),
    ),
  );

const pressable = (look: Look): PressableAppearance =>
  given({
    style: boxOf(look),
    textStyle: textOf(look),
    iconProps: iconOf(look),
    shadow: look.highlight ? { startColor: look.highlight } : undefined,
  }) ?? {};

/** A button's title and icons stand together in the middle, so the title does not take the free space. */
const cell = (look: Look): CellAppearance =>
  given({
    ContentContainer: given({ style: boxOf(look) }),
    Content: given({ style: look.centred ? { flexGrow: 0 } : undefined, textStyle: textOf(look) }),
    // The icon in the middle keeps the colour given by the caller.
    Left: given({ iconProps: iconOf(look) }),
    Right: given({ iconProps: iconOf(look) }),
  }) ?? {};

export const pressableStates = (base: Look, pressed: Look, further: Further = {}) =>
  stateRecords(pressable, base, pressed, further);

export const cellStates = (base: Look, pressed: Look, further: Further = {}) =>
  stateRecords(cell, base, pressed, further);
