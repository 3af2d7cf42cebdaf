import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useMyModalize } from '@/components/modalize';
import type { ActionSheetInputs } from '@/services/sheets';
import { ActionSheetCell } from './ActionSheetCell';
import { DefaultActionSheetModalize } from './DefaultActionSheetModalize';

/** A menu or a list with one choice. A tap returns the choice and closes the sheet. */
export default function ActionSheetModalize(props: ActionSheetInputs) {
  const sheet = useMyModalize();
  useEffect(() => Keyboard.dismiss(), []);

  return (
    <DefaultActionSheetModalize
      {...sheet}
      sections={props.sections}
      renderItem={(item, index, { data }) => (
        <ActionSheetCell
          item={item}
          index={index}
          isFirstItem={index === 0}
          isLastItem={index === data.length - 1}
          selected={props.selectedKeys?.has(item.key)}
          onPress={({ key }) =>
            sheet.answer(
              () => props.onKeySelected?.(key),
              () => props.onSelectIndex?.(index),
            )
          }
        />
      )}
    />
  );
}
