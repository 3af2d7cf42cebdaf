/*
 * Draws the bottom of the address picker: a location button that stays mounted, and a footer that
 * is there while the picker holds a change or a chosen point. These two flags come from the store,
 * and `useIsDrawn` stretches them so that the footer outlives its own exit. The pair of shown and
 * drawn then selects the entering movement, the leaving one or none. Presses go straight back to
 * the store's actions.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { ModalizeFooter } from '@/components/modalize';
import { KeyframesView, type Movement } from '@/platform/motion';
import styles from './AddressPickerModalize.styles';
import type { AddressPickerStore } from './AddressPickerStore';

/**
 * Shared by both movements and by the unmount timer. A timer shorter than the leaving movement
 * would cut the footer off in mid-slide.
 */
const DURATION = 200;
const below = { transform: [{ translateY: '100%' as const }] };
const inPlace = { transform: [{ translateY: '0%' as const }] };
const coming: Movement = { duration: DURATION, keyframes: { '0%': below, '100%': inPlace } };
const leaving: Movement = { duration: DURATION, keyframes: { '0%': inPlace, '100%': below } };

/** Also true while the hidden view is still leaving the screen. */
function useIsDrawn(isShown: boolean) {
  const [isDrawn, setDrawn] = useState(isShown);
  useEffect(() => {
    // Hiding waits 200 ms before the state turns false. The cleanup cancels that wait if the group
    // is shown again sooner.
    const timer = setTimeout(() => setDrawn(isShown), isShown ? 0 : DURATION);
    return () => clearTimeout(timer);
  }, [isShown]);
  // `isShown` counts at once, so the first render after showing needn't wait for the timer.
  return isShown || isDrawn;
}

interface Props {
  picker: AddressPickerStore;
  /** The distance between the footer and the screen's edge. */
  inset: number;
}

/** The footer and, above it, the "my location" button. */
export const BottomGroup = observer(function BottomGroup({ picker, inset }: Props) {
  const { isChanged, isPointChosen } = picker;
  const isShown = isChanged || isPointChosen;
  // Shown gives `coming`, hidden but drawn gives `leaving`. A group hidden from the start gets no
  // movement, so nothing slides away on opening.
  const isDrawn = useIsDrawn(isShown);
  return (
    <KeyframesView
      movement={isDrawn ? (isShown ? coming : leaving) : undefined}
      style={[styles.bottom, { bottom: inset }]}
    >
      <View style={styles.locationButton}>
        <AppearancePressable
          stateAppearances={Appearances.icon}
          Icon={{ name: 'LocationArrow', props: { width: 24, height: 24 } }}
          style={styles.locationGround}
          onPress={picker.showMyLocation}
        />
      </View>
      {isDrawn ? (
        <View style={styles.footer}>
          <ModalizeFooter
            Left={{
              title: 'Очистить',
              state: 'enabled',
              testID: 'address_picker_clear',
              onPress: picker.clear,
            }}
            Right={{
              title: isPointChosen ? 'Выбрать адрес по точке' : 'Сохранить',
              testID: 'address_picker_accept',
              onPress: picker.apply,
            }}
          />
          <View style={[styles.underFooter, { height: inset }]} />
        </View>
      ) : null}
    </KeyframesView>
  );
});
