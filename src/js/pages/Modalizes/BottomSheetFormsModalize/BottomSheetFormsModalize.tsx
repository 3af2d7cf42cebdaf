/*
 * Shows a model's form controllers as a scrolling list in a full-height sheet. Each field reports
 * its edits to the model's `onEntityUpdate`, and can close the sheet before it opens another
 * screen. Closing has two steps: `close` asks the sheet to leave, and the sheet's `onClose` then
 * dismisses the modal screen. The page context around the sheet tells the fields what kind of page
 * they are on.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { type BottomSheetHandle, BottomSheetWrapper, SheetFlatList } from '@/components/modalize';
import type { AbstractFilterFormController } from '@/eav/forms';
import { EavPageContext, type FormsSheetInputs } from '@/eav/navigation';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { SheetField } from './SheetField';

/**
 * One constant object, so the context value keeps its identity between renders and doesn't redraw
 * its consumers for nothing.
 */
const viewPage = { page: 'view' } as const;

/** Fields in a sheet of their own. */
export default observer(function BottomSheetFormsModalize(props: FormsSheetInputs & ScreenProps) {
  // Callers that pass no `pageContext` get the view page.
  const { componentId, model, pageContext = viewPage } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  // Goes through the sheet and not straight to the navigation, so that `onClose` stays the one
  // place that dismisses the screen. Before the sheet is mounted it does nothing. A model without
  // a title has no header and so no close button, but the fields still receive this function.
  const close = () => sheet.current?.close();
  return (
    <EavPageContext value={pageContext}>
      <BottomSheetWrapper
        ref={sheet}
        handleComponent={null}
        snapPoints={['100%']}
        paddingTopWhenFullScreen={16}
        onClose={() => void NavigationService.dismissModal(componentId)}
        HeaderComponent={
          model.title ? (
            <View style={styles.header}>
              <Text {...screenHeading} style={styles.title}>
                {model.title}
              </Text>
              <AppearancePressable
                stateAppearancesType="icon"
                Icon={{ name: 'Close', props: { width: 16, height: 16 } }}
                onPress={close}
              />
            </View>
          ) : null
        }
      >
        <SheetFlatList<AbstractFilterFormController>
          data={model.forms}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => (
            <SheetField controller={item} onEntityUpdate={model.updateModel.onEntityUpdate} close={close} />
          )}
          style={styles.list}
          contentContainerStyle={styles.fields}
        />
      </BottomSheetWrapper>
    </EavPageContext>
  );
});

/**
 * A specific side wins over `padding`: the header has 16 at the sides and the bottom and 0 at the
 * top, where the sheet adds its own 16 at full screen. In the same way the list ends with 40.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 12, padding: 16, paddingTop: 0 },
  title: {
    ...GlobalStyles.TextWrapper,
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
  },
  list: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  fields: { rowGap: DEFAULT_SPACING * 2, padding: DEFAULT_SPACING * 2, paddingBottom: 40 },
});
