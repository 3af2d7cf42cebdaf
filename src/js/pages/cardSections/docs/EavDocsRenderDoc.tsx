import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { AppearancePressable, Appearances, DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { CircularProgress } from '@/components/circularProgress';
import type { ObservableFile } from '@/components/media';
import { DOC_ITEM_HEIGHT, type EavModelDocsStore, type OpenFileActions } from '@/eav/cards/sections/files';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { EavDocsPreviewFile } from './EavDocsPreviewFile';
import { FileName } from './FileName';
import { getDocSubtitle } from './getDocSubtitle';

interface Props {
  item: ObservableFile;
  store: EavModelDocsStore;
  kebabMenuPress: OpenFileActions;
}

/** One file. A press opens it or, while files are selected, selects or deselects it. */
export const EavDocsRenderDoc = observer(function EavDocsRenderDoc(props: Props) {
  const { item, store } = props;
  const subtitle = getDocSubtitle(item.localFile ? { size: item.localFile.size } : item);
  return (
    <DefaultCell
      holdsButtons
      stateAppearances={DefaultCellAppearances.cell}
      state="focused"
      aria-label={`${item.name}, ${subtitle}`}
      style={styles.row}
      Left={<EavDocsPreviewFile file={item} />}
      Right={<Action {...props} />}
      onPress={() => (store.isSelected ? store.selectFile(item.id) : void item.onPressFile())}
    >
      <FileName name={item.name} style={styles.name} />
      <Text numberOfLines={1} style={styles.subtitle}>
        {subtitle}
      </Text>
    </DefaultCell>
  );
});

const Action = observer(function Action({ item, store, kebabMenuPress }: Props) {
  const { id, name, isUploading, uploadProgress, isOk } = item;
  if (isUploading) {
    return (
      <AppearancePressable
        stateAppearancesType="default"
        aria-label={`Отменить загрузку ${name}`}
        hitSlop={10}
        onPress={item.cancelUpload}
      >
        <CircularProgress progress={uploadProgress}>
          <SvgIcon name="Close" width={6} height={6} Stroke={ColorTheme.ICON_ACCENT} />
        </CircularProgress>
      </AppearancePressable>
    );
  }
  if (!store.isSelected) {
    return (
      <AppearancePressable
        stateAppearances={Appearances.icon}
        aria-label={`Действия: ${name}`}
        Icon={{ name: 'MoreVertical', props: { Stroke: ColorTheme.ICON_SECONDARY } }}
        onPress={() => kebabMenuPress(id, isOk)}
      />
    );
  }
  const isSelected = store.checkSelectFile(id);
  return (
    <AppearancePressable
      stateAppearances={Appearances.icon}
      aria-label={`${isSelected ? 'Снять выбор' : 'Выбрать'}: ${name}`}
      Icon={{
        name: isSelected ? 'CheckboxDone' : 'Checkbox',
        props: { Stroke: isSelected ? ColorTheme.BLUE_600P : ColorTheme.ICON_SECONDARY },
      }}
      onPress={() => store.selectFile(id)}
    />
  );
});

const styles = StyleSheet.create({
  row: { height: DOC_ITEM_HEIGHT, paddingVertical: 8 },
  name: { ...Typography.label.xl, color: ColorTheme.BLACK },
  subtitle: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: Color.text.secondary },
});
