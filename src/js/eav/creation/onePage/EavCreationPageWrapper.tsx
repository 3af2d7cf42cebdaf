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
  /** The content before the fields, and after them instead of the button. */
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
    // Without this a press would first blur the input. Its error message would disappear, and the button
    // would move away before the click. Creating a record ends the typing itself.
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

/** With a filter the list leaves out blocks without fields. */
const everyField = () => true;

/** The layout of a record's fields in one list, with the page's own content before and after them. */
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
  // Each field has an outline: this space keeps the outlines from overlapping.
  between: { borderBottomWidth: 0, marginTop: DEFAULT_SPACING * 4, marginBottom: -DEFAULT_SPACING * 2 },
  betweenBlocks: { marginVertical: DEFAULT_SPACING * 2, marginHorizontal: -DEFAULT_SPACING * 2 },
  button: { alignSelf: 'stretch', margin: DEFAULT_SPACING * 4 },
});
