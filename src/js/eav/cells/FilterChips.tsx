import { AppearancePressable } from '@/base/appearance';
import { ICON_SIZE } from '@/theme';

interface Props {
  selected: unknown;
  title?: string;
  onPress: () => void;
}

const icon = { name: 'ChevroneDown', props: { width: ICON_SIZE.Mini, height: ICON_SIZE.Mini } } as const;

/** The chip of a filter field above a list. */
export const FilterChips = ({ selected, title, onPress }: Props) => (
  <AppearancePressable
    stateAppearancesType={selected ? 'filterChips_selected' : 'filterChips'}
    Text={{ title, props: { numberOfLines: 1 } }}
    Icon={icon}
    onPress={onPress}
  />
);
