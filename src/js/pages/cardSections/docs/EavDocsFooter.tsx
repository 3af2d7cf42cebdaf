import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import type { IconName } from '@/base/icons';
import type { EavModelDocsStore } from '@/eav/cards/sections/files';
import { ColorTheme } from '@/theme';

interface SelectionProps {
  store: EavModelDocsStore;
  deleteFile: (id: number) => unknown;
}

/** The actions for the selected files. */
export const EavDocsSelectableButtons = observer(function EavDocsSelectableButtons({
  store,
  deleteFile,
}: SelectionProps) {
  /** Clears the selection at once. The action goes on. */
  const withSelected = (act: (id: number) => unknown) => () => {
    const selected = store.getSelectedFiles();
    store.unselectAllFiles();
    selected.forEach(act);
  };
  return (
    <>
      <Action label="Удалить выбранные" icon="Bin" isBad onPress={withSelected(deleteFile)} />
      <Action label="Скачать выбранные" icon="Download" onPress={withSelected(store.downloadFileById)} />
      <Action label="Выбрать все" icon="CheckboxDone" onPress={store.selectAllFiles} />
      <Action label="Снять выбор" icon="Checkbox" onPress={store.unselectAllFiles} />
    </>
  );
});

interface ActionProps {
  label: string;
  icon: IconName;
  /** Whether the action cannot be undone. */
  isBad?: boolean;
  onPress: () => void;
}

const Action = ({ label, icon, isBad, onPress }: ActionProps) => (
  <AppearancePressable
    stateAppearances={Appearances.icon}
    aria-label={label}
    Icon={{ name: icon, props: { Stroke: isBad ? ColorTheme.Red_600P : ColorTheme.BLUE_600P } }}
    onPress={onPress}
  />
);

interface FooterProps {
  isSelected: boolean;
  CreationComponent: ReactNode;
  SelectableComponents: ReactNode;
}

/** The buttons to add files or, if some are selected, the actions for these. */
export const EavDocsFooter = ({ isSelected, CreationComponent, SelectableComponents }: FooterProps) => (
  <View style={[styles.footer, isSelected ? styles.actions : styles.creation]}>
    {isSelected ? SelectableComponents : CreationComponent}
  </View>
);

const styles = StyleSheet.create({
  footer: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 16 },
  creation: { justifyContent: 'center' },
  actions: {
    justifyContent: 'space-around',
    borderTopWidth: 1,
    borderTopColor: ColorTheme.BLACK_0_8,
    backgroundColor: ColorTheme.WHITE,
  },
});
