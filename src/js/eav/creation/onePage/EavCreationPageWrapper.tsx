import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { Spinner } from '@/base/spinner';
import { TopBar } from '@/base/topBar';
import { FailureHint } from '@/components/failure';
import { Still } from '@/components/still';
import {
  BlockFlatFieldViewer,
  type BlockFlatFieldViewerProps,
  type FieldListAppearance,
} from '@/eav/list-fields-viewer';
import { keepsFocus } from '@/platform/focus';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import type { EavCreation } from './useEavCreation';

interface Props extends EavCreation {
  title: string;
  /** Replaces single settings of the form's list. */
  viewProps?: Partial<BlockFlatFieldViewerProps>;
  /** What is before the fields, or after them in the button's place. */
  around?: FieldListAppearance['additionalBlockFlatlistProps'];
}

/** A record's form under a top bar, with the button that creates it below the last field. */
export const EavCreationPageWrapper = (props: Props) => (
  <ZemlarKeyboardAvoidingView style={styles.page}>
    <TopBar title={props.title} showBack />
    <Form {...props} />
  </ZemlarKeyboardAvoidingView>
);

const Form = observer(function Form(props: Props) {
  const { creationStore, loading, createCard, viewProps } = props;
  if (!creationStore) {
    return props.hasErrorInitData ? (
      <FailureHint text="Не удалось получить данные" onRetry={props.reloadInitData} />
    ) : (
      <Spinner size="small" style={styles.loading} />
    );
  }
  const ListFooterComponent = (
    // An input that is left loses its message, and the button would move from under the finger before it is clicked.
    // Creating ends the typing by itself.
    <View {...keepsFocus}>
      <View style={[GlobalStyles.FormBlockSeparator, styles.betweenBlocks]} />
      <MainButton
        title="Создать"
        appearanceType="button"
        sizeAppearanceType="button"
        size="medium"
        loading={loading}
        saves
        style={styles.button}
        onPress={() => createCard()}
      />
    </View>
  );
  const look = onePageLook({ ListFooterComponent, ...props.around });
  return (
    <Still when={loading}>
      <BlockFlatFieldViewer
        ref={props.listRef}
        formControllerSections={creationStore.visibleFields}
        {...look}
        {...viewProps}
        appearance={{ ...look.appearance, ...viewProps?.appearance }}
      />
    </Still>
  );
});

/** With a filter the list leaves out blocks that have no field. */
const everyField = () => true;

/** How the fields of a whole record stand in one list, between what the page puts before and after them. */
export const onePageLook = (
  around: FieldListAppearance['additionalBlockFlatlistProps'],
): Partial<BlockFlatFieldViewerProps> => ({
  mainListContentStyle: styles.fields,
  filterForm: everyField,
  appearance: {
    itemSeparator: styles.between,
    blockSeparator: styles.betweenBlocks,
    additionalBlockFlatlistProps: around,
  },
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  loading: { marginTop: 20 },
  fields: { padding: DEFAULT_SPACING * 2 },
  // Fields have outlines of their own: the room above keeps them from overlapping.
  between: { borderBottomWidth: 0, marginTop: DEFAULT_SPACING * 4, marginBottom: -DEFAULT_SPACING * 2 },
  betweenBlocks: { marginVertical: DEFAULT_SPACING * 2, marginHorizontal: -DEFAULT_SPACING * 2 },
  button: { alignSelf: 'stretch', margin: DEFAULT_SPACING * 4 },
});
