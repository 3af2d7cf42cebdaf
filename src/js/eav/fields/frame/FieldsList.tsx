import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import {
  type AbstractFilterFormController,
  type FieldViewName,
  type FieldViewProps,
  type FormListRef,
  fieldView,
} from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';

interface Props extends Pick<FieldViewProps, 'onUpdate' | 'onEntityUpdate'> {
  fields: readonly AbstractFilterFormController[];
  /** The list ref with which a form scrolls to its first invalid field. */
  list?: FormListRef;
  /** Overrides the views that the fields name. */
  viewOf?: (controller: AbstractFilterFormController) => FieldViewName | undefined;
  /** The space below the last field. By default that field can be scrolled above the keyboard. */
  roomBelow?: number;
}

const ownView: NonNullable<Props['viewOf']> = ({ Component }) => Component;

const GAP = DEFAULT_SPACING * 2;

/** The fields of a form one under the other, each in its own view. */
export function FieldsList({ fields, list, viewOf = ownView, roomBelow = 240, ...report }: Props) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(list as { current: FormListRef['current'] } | undefined, () => ({
    scrollToOffset: ({ offset, animated }) =>
      scroll.current?.scrollTo({ y: offset + gapsAbove(fields, offset), animated }),
  }));
  return (
    <ScrollView
      ref={scroll}
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: roomBelow }]}
      keyboardShouldPersistTaps="handled"
    >
      {fields.map((controller) => {
        const Field = fieldView(viewOf(controller), controller);
        return Field && <Field key={controller.key} controller={controller} {...report} />;
      })}
    </ScrollView>
  );
}

/** The total height of the gaps above a field, since forms add up only the heights of fields. */
function gapsAbove(fields: Props['fields'], offset: number) {
  let height = 0;
  const above = fields.findIndex(({ layout }) => {
    height += layout.height;
    return height > offset;
  });
  return GAP * Math.max(above, 0);
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  content: { padding: GAP, rowGap: GAP },
});
