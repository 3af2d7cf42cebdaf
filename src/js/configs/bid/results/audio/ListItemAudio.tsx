import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { AppearanceColorPalette } from '@/base/appearance/utility';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { AnalyticsService, E_ACTION_EVENTS } from '@/services/analytics';
import { Color, ColorTheme, Typography } from '@/theme';
import { BID_ALIAS } from '../../constants';
import type { ListItemAudioModel } from './ListItemAudioModel';

interface Props {
  model: ListItemAudioModel;
}

/** The waveform is full after this many seconds, however long the call. */
const FULL_TRACK = 60;
const TRACK_HEIGHT = 24;
const DARK_BLUE = AppearanceColorPalette['blue-800'];

const log = (action: E_ACTION_EVENTS) => AnalyticsService.logActionEvent({ action, route_alias: BID_ALIAS });

const minutesAndSeconds = (seconds: number) => new Date(seconds * 1000).toISOString().slice(14, 19);

/** The player of one recorded call. */
export const ListItemAudio = observer(function ListItemAudio({ model }: Props) {
  const { isPlaying, speed } = model;
  const togglePlay = () => {
    log(E_ACTION_EVENTS.audio_result_play);
    void model.togglePlay();
  };
  const switchSpeed = () => {
    if (!model.isPlaying) return;
    log(E_ACTION_EVENTS.audio_result_speed);
    model.switchSpeed();
  };
  return (
    <View testID="call_record" style={styles.row}>
      <AppearancePressable
        stateAppearancesType="default"
        aria-label={isPlaying ? 'Пауза' : 'Прослушать звонок'}
        style={[styles.play, isPlaying && styles.playing]}
        Icon={{
          name: isPlaying ? 'PauseFilled' : 'PlayFilled',
          props: { width: 20, height: 20, Stroke: isPlaying ? ColorTheme.WHITE : DARK_BLUE },
        }}
        onPress={togglePlay}
      />
      <Progress model={model} />
      <AppearancePressable
        stateAppearancesType="default"
        aria-label={`Скорость ${speed}X`}
        style={[styles.speed, isPlaying && styles.speedOn]}
        Text={{ title: `${speed}X`, style: [styles.small, isPlaying && styles.speedOnText] }}
        onPress={switchSpeed}
      />
    </View>
  );
});

const Progress = observer(function Progress({ model: { elapsed, isError } }: Props) {
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.progress} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <SvgImage name="Track" width="100%" height={TRACK_HEIGHT} />
      <View style={[styles.played, { width: width * Math.min(1, elapsed / FULL_TRACK) }]}>
        <SvgImage name="TrackFilled" width={width} height={TRACK_HEIGHT} />
      </View>
      <Text style={[styles.small, isError && styles.error]}>
        {isError ? 'Ошибка загрузки' : minutesAndSeconds(elapsed)}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  play: {
    width: 45,
    height: 45,
    borderRadius: 45,
    justifyContent: 'center',
    backgroundColor: ColorTheme.BLUE_50,
  },
  playing: { backgroundColor: ColorTheme.BLUE_700 },
  progress: { flex: 1, rowGap: 4 },
  played: { position: 'absolute', left: 0, top: 0, overflow: 'hidden' },
  small: { ...Typography.label.l, color: Color.text.secondary },
  error: { color: Color.text.error },
  speed: {
    width: 44,
    height: 28,
    borderRadius: 14,
    justifyContent: 'center',
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  speedOn: { backgroundColor: ColorTheme.BLUE_50 },
  speedOnText: { color: DARK_BLUE },
});
