import { type ComponentType, Fragment, type ReactElement, useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { FlatList } from '@/base/flatList';
import type { AbstractFilterFormController } from '@/eav/forms';
import type { FieldListAppearance } from './types';

interface Props {
  fields: readonly AbstractFilterFormController[];
  renderForm: (form: AbstractFilterFormController) => ReactElement | null;
  Separator?: ComponentType;
  style?: StyleProp<ViewStyle>;
  listProps?: FieldListAppearance['additionalFormFlatlistProps'];
}

const BATCH = 10;

/** Draws a long block in parts, so that its first fields can be read at once. */
function useDrawnCount(total: number) {
  const [count, setCount] = useState(BATCH);
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => setCount(count + BATCH));
    return () => clearTimeout(timer);
  }, [count, total]);
  return count;
}

/**
 * Not a list component: in a browser, a list inside another one of the same direction looks for its scroller
 * every 50 ms for ever, and keeps the whole card in memory.
 */
export function FieldsOfBlock({ fields, renderForm, Separator, style, listProps = {} }: Props) {
  const drawn = useDrawnCount(fields.length);
  if (listProps.horizontal) {
    return (
      <FlatList
        data={fields}
        renderItem={({ item }) => renderForm(item)}
        ItemSeparatorComponent={Separator}
        contentContainerStyle={style}
        {...listProps}
      />
    );
  }
  const Between = (listProps.ItemSeparatorComponent ?? Separator) as
    | ComponentType<{ leadingItem?: AbstractFilterFormController }>
    | undefined;
  return (
    <View style={style}>
      {fields.slice(0, drawn).map((form, index) => (
        <Fragment key={form.key}>
          {index > 0 && Between && <Between leadingItem={fields[index - 1]} />}
          {renderForm(form)}
        </Fragment>
      ))}
    </View>
  );
}
