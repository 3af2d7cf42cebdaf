import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { TopBar } from '@/base/topBar';
import { ModalizeFooter } from '@/components/modalize';
import { StackItemStore } from '@/components/selection';
import { inert } from '@/platform/inert';
import { TransitionView } from '@/platform/motion';
import { useUnsaved } from '@/services/leaving';
import { ColorTheme } from '@/theme';
import type { SuggestedPerson } from '../openers';
import { SelectSuggestingPeople } from './SelectSuggestingPeople';

interface Props {
  title: string;
  placeholder?: string;
  loading?: boolean;
  onBack?(): void;
  onContinue(people: readonly SuggestedPerson[]): void;
}

/** A page to pick people. Its button is shown while somebody is picked. */
export const PeoplePage = observer(function PeoplePage(props: Props) {
  const [store] = useState(
    () => new StackItemStore<SuggestedPerson>({ items: [], getKey: ({ id }) => String(id) }),
  );
  const [footerHeight, setFooterHeight] = useState(0);
  const { selected } = store;
  useUnsaved(() => store.selected);
  return (
    <ZemlarKeyboardAvoidingView style={styles.page}>
      <TopBar title={props.title} showBack withSeparator onSpecificBack={props.onBack} />
      <SelectSuggestingPeople store={store} placeholder={props.placeholder} />
      <TransitionView
        transition={slide}
        {...inert(!selected)}
        style={[styles.drawer, { height: selected ? footerHeight : 0 }]}
      >
        <ModalizeFooter
          needToShowLine
          supportBottomSafeArea
          containerStyle={styles.footer}
          loading={props.loading}
          Right={{
            title: 'Продолжить',
            state: selected ? undefined : 'disabled',
            onPress: () => props.onContinue(store.selectedItems),
          }}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        />
      </TransitionView>
    </ZemlarKeyboardAvoidingView>
  );
});

const slide = { of: ['height'], duration: 200, curve: 'ease-out' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  drawer: { overflow: 'hidden' },
  footer: { position: 'absolute', top: 0, left: 0, right: 0 },
});
