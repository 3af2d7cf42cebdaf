import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable, PressableSizeAppearances } from '@/base/appearance';
import { MainButton } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { KeyframesView, type Movement } from '@/platform/motion';
import { Color, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';
import { type Dayjs, MomentFormats } from '@/utils/dates';
import { ListItemAudio } from './audio/ListItemAudio';
import { ListItemAudioModel } from './audio/ListItemAudioModel';

export interface TimelineItem {
  key: string;
  date: Dayjs;
  type: 'text' | 'audio';
  /** The text of the result, or the address of a call's recording. */
  description: string;
}

interface Props {
  data: readonly TimelineItem[];
  nextContactDate: string;
  badgeColor: string;
  textColor: string;
  toAddResult: () => void;
  numberOfItemsToShow?: number;
}

/** The next contact, and below it the past results. */
export function TimelineHistory({ data, toAddResult, numberOfItemsToShow = 3, ...next }: Props) {
  // The length of the list when the user opened all of it. With a new result the list is folded again.
  const [opened, setOpened] = useState(0);
  const isLong = data.length > numberOfItemsToShow;
  const isFolded = isLong && data.length > opened;
  const shown = isFolded ? data.slice(0, numberOfItemsToShow) : data;
  return (
    <View testID="timeline_history" style={GlobalStyles.TextWrapper}>
      <Row hollow line={data.length > 0}>
        <Text style={[styles.badge, { backgroundColor: next.badgeColor, color: next.textColor }]}>
          {next.nextContactDate}
        </Text>
        <AddResult onPress={toAddResult} />
      </Row>
      {shown.map(({ key, date, type, description }, index) => (
        <KeyframesView key={key} movement={arriving}>
          <Row line={isLong || index < shown.length - 1}>
            <Text style={styles.date}>{date.format(MomentFormats.BEAUTIFUL_DATETIME)}</Text>
            {type === 'audio' ? <Call url={description} /> : <Text style={styles.text}>{description}</Text>}
          </Row>
        </KeyframesView>
      ))}
      {isLong && (
        <Row>
          <MainButton
            appearanceType={isFolded ? 'link_blue' : 'link'}
            title={isFolded ? 'Показать все результаты' : 'Скрыть все результаты'}
            style={styles.toggle}
            onPress={() => setOpened(isFolded ? data.length : 0)}
          />
        </Row>
      )}
    </View>
  );
}

function Call({ url }: { url: string }) {
  const model = useMemo(() => new ListItemAudioModel({ url }), [url]);
  useEffect(() => () => model.release(), [model]);
  return <ListItemAudio model={model} />;
}

function AddResult({ onPress }: { onPress: () => void }) {
  return (
    <AppearancePressable
      testID="add_contact_result"
      stateAppearancesType="secondary-button-accent"
      sizesAppearance={PressableSizeAppearances.Button}
      size="small"
      pressableContainerStyle={styles.button}
      onPress={onPress}
    >
      {({ appearance }) => (
        <>
          <SvgIcon name="PlusCircleOutline" width={20} height={20} Stroke={ColorTheme.BLUE_600P} />
          <Text style={appearance?.textStyle}>Добавить результат</Text>
        </>
      )}
    </AppearancePressable>
  );
}

/** A dot, and a line from it to the next dot. */
const Row = ({ hollow, line, children }: { hollow?: boolean; line?: boolean; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.column}>
      <View style={[styles.dot, hollow && styles.hollow]} />
      {line && <View style={styles.line} />}
    </View>
    <View style={styles.content}>{children}</View>
  </View>
);

const arriving: Movement = {
  duration: 200,
  keyframes: {
    '0%': { opacity: 0, transform: [{ translateX: -24 }] },
    '100%': { opacity: 1, transform: [{ translateX: 0 }] },
  },
};

const DOT = 10;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: DEFAULT_SPACING * 3 },
  column: { width: DOT, alignItems: 'center' },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: 7,
    borderRadius: DOT,
    borderWidth: 2,
    borderColor: ColorTheme.BLUE_600P,
    backgroundColor: ColorTheme.BLUE_600P,
  },
  hollow: { backgroundColor: ColorTheme.TRANSPARENT },
  // Down to the next dot, which does not begin at the row's edge.
  line: { flexGrow: 1, width: 2, marginBottom: -7, backgroundColor: ColorTheme.BLUE_100 },
  content: {
    ...GlobalStyles.TextWrapper,
    minWidth: 0,
    alignItems: 'flex-start',
    paddingBottom: DEFAULT_SPACING * 4,
  },
  badge: {
    paddingHorizontal: DEFAULT_SPACING * 2,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    ...Typography.label.xl,
  },
  button: { marginTop: DEFAULT_SPACING * 2 },
  date: { ...Typography.label_light.l, lineHeight: 24, color: Color.text.secondary },
  text: { ...Typography.paragraph.s, maxWidth: '100%', color: ColorTheme.BLACK },
  toggle: { marginTop: -DEFAULT_SPACING },
});
