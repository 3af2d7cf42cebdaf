/*
 * Draws a boolean field in the standard frame, with the title of the chosen option or a
 * placeholder, and a chevron. A press opens the options in a sheet. The error shown is the one
 * from `useLocalFieldError`, and it is cleared when an option is chosen.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import type { AbstractFieldBooleanFormController, FieldViewProps } from '@/eav/forms';
import { GlobalStyles } from '@/theme';
import { chevronSign } from '../choice/cellParts';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { booleanSheet } from './booleanSheet';

/** One of two options with titles of their own, instead of yes and no. */
export const ModalizeBooleanComponent = observer(function ModalizeBooleanComponent(
  props: FieldViewProps<AbstractFieldBooleanFormController>,
) {
  const { controller } = props;
  const { store, appearance } = controller;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  // `booleanSheet(props, clearLocalError)` only builds the press handler during the render.
  // `clearLocalError` runs before the page's `onUpdate`, as that function arranges. `getTitle` is
  // optional in the store; without it a selected item is drawn as an empty text.
  return (
    <StandardField
      controller={controller}
      localError={localError}
      defaultRightProps={chevronSign}
      onPress={booleanSheet(props, clearLocalError)}
    >
      <View style={styles.values}>
        {store.selected ? (
          store.selectedItems.map((item) => (
            <Text key={store.getKey(item)} style={GlobalStyles.FieldText}>
              {store.getTitle?.(item)}
            </Text>
          ))
        ) : (
          <Text style={GlobalStyles.FieldNotSet}>{appearance.placeholder}</Text>
        )}
      </View>
    </StandardField>
  );
});

const styles = StyleSheet.create({ values: { ...GlobalStyles.TextWrapper, minWidth: 0 } });
