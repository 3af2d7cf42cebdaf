import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { inert } from '@/platform/inert';
import { KeyframesView, type Movement, useReducedMotion } from '@/platform/motion';
import { keepTouches } from '@/platform/touches';
import { useCalendarContext } from './CalendarChoose';
import { MonthView } from './MonthView';

const START = 10;
/** A swipe by this distance, or at this speed (points per ms), turns the page. */
const TURN = { distance: 60, speed: 0.4 };

const homeFrom = (translateX: number): Movement => ({
  keyframes: { '0%': { transform: [{ translateX }] }, '100%': { transform: [{ translateX: 0 }] } },
  duration: 200,
  curve: 'ease-out',
});

const keepSwipes = (view: View | null) => keepTouches(view, (dx, dy) => Math.abs(dx) > Math.abs(dy));

/** Endless in both directions. Only the current month is drawn, and the neighbour that moves with it. */
export const MonthsPager = observer(function MonthsPager() {
  const { calendar } = useCalendarContext();
  const page = calendar.currentPage;
  const reduced = useReducedMotion();
  const width = useRef(0);
  const [pulled, setPulled] = useState(0);
  const [rest, setRest] = useState<{ page: number; from: number; movement?: Movement }>({ page, from: 0 });
  const [letGoAt, setLetGoAt] = useState(0);
  if (rest.page !== page || letGoAt !== 0) {
    const from = Math.round(Math.sign(page - rest.page) * width.current + letGoAt);
    setRest({ page, from, movement: reduced ? undefined : homeFrom(from) });
    setLetGoAt(0);
  }

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > Math.max(START, Math.abs(dy)),
      onPanResponderMove: (_, { dx }) => setPulled(dx),
      onPanResponderRelease: (_, { dx, vx }) => {
        setPulled(0);
        setLetGoAt(dx);
        const turns = Math.abs(dx) > TURN.distance || Math.abs(vx) > TURN.speed;
        if (turns) calendar.setCurrentPage(calendar.currentPage - Math.sign(dx));
      },
      onPanResponderTerminate: () => {
        setPulled(0);
        setRest(({ page }) => ({ page, from: 0 }));
      },
    }),
  );

  const side = -Math.sign(pulled || rest.from);
  return (
    <View
      ref={keepSwipes}
      {...panHandlers}
      style={styles.pager}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
    >
      <KeyframesView
        movement={pulled ? undefined : rest.movement}
        style={{ transform: [{ translateX: pulled }] }}
      >
        <MonthView index={page} />
        {side !== 0 && (
          <View {...inert(true)} pointerEvents="none" style={[styles.beside, { left: `${side * 100}%` }]}>
            <MonthView index={page + side} />
          </View>
        )}
      </KeyframesView>
    </View>
  );
});

const styles = StyleSheet.create({
  pager: { overflow: 'hidden' },
  beside: { position: 'absolute', top: 0, width: '100%' },
});
