import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AppearancePressableProps } from '@/base/appearance';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { TopBar } from '@/base/topBar';
import { Skeleton } from '@/components/skeleton';
import type { FilterBlocksOfFilterFieldsStore } from '@/eav/filters/store';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { ChipsFieldSectionListComponent } from './ChipsFieldSectionListComponent';

interface Props {
  title: string;
  rightButtons: readonly AppearancePressableProps[];
  /** The application's init data is loading. */
  loading: boolean;
  filterStore: Pick<FilterBlocksOfFilterFieldsStore, 'chipsBlock'>;
  onUpdateChipFilters: () => void;
  couldCreate: boolean;
  toCreation: () => void;
  onTopBarLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
}

/** What surrounds the records of every list: title, buttons, chips, and the button that makes a new record. */
export const EavListPageWrapper = observer(function EavListPageWrapper(props: Props) {
  const { loading, filterStore, onUpdateChipFilters } = props;
  return (
    <View style={styles.page}>
      <TopBar showBack title={props.title} rightButtons={props.rightButtons} onLayout={props.onTopBarLayout}>
        <View style={styles.chips}>
          {loading ? (
            <ChipsPlaceholder />
          ) : (
            <ChipsFieldSectionListComponent
              formControllerSections={filterStore.chipsBlock}
              onUpdate={onUpdateChipFilters}
            />
          )}
        </View>
      </TopBar>
      {!loading && props.couldCreate && <CreateButton onPress={props.toCreation} />}
      <View style={styles.content}>{props.children}</View>
    </View>
  );
});

const ChipsPlaceholder = () => (
  <View style={styles.placeholder}>
    <Skeleton width={180} height={31} borderRadius={10} />
    <Skeleton width={180} height={31} borderRadius={10} />
  </View>
);

/** The "+" over a list. Place it before the list: the Tab key would never get past an endless one. */
export function CreateButton({ onPress }: { onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.create, { bottom: 24 + bottom }]}>
      <Button
        appearance={Appearances.default}
        aria-label="Создать"
        style={styles.createButton}
        onPress={onPress}
      >
        {() => <SvgIcon name="Plus" Stroke={ColorTheme.WHITE} />}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  // The chips' touch areas reach into the room under the title.
  chips: { marginTop: -6, paddingBottom: 6 },
  placeholder: {
    flexDirection: 'row',
    columnGap: DEFAULT_SPACING * 2,
    paddingHorizontal: DEFAULT_SPACING * 4,
    paddingVertical: 6,
    overflow: 'hidden',
  },
  content: { flex: 1 },
  create: {
    position: 'absolute',
    zIndex: 1,
    right: 10,
    borderRadius: 8,
    shadowColor: ColorTheme.BLACK_0_28,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 1,
    shadowRadius: 8,
    elevation: 6,
  },
  createButton: {
    width: 56,
    height: 56,
    paddingVertical: 0,
    paddingHorizontal: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
