import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inert } from '@/platform/inert';
import { KeyframesView, type Movement, useReducedMotion } from '@/platform/motion';
import type { AbstractSwiper } from './AbstractSwiper';

interface Props<Item> {
  model: AbstractSwiper;
  data: readonly Item[];
  renderItem: (page: { item: Item; index: number }) => ReactNode;
  /** Pages that are not shown keep their state and the place of their lists. */
  keepMounted?: boolean;
}

const arrivalFrom = (translateX: number): Movement => ({
  keyframes: {
    '0%': { opacity: 0, transform: [{ translateX }] },
    '100%': { opacity: 1, transform: [{ translateX: 0 }] },
  },
  duration: 200,
  curve: 'ease-out',
});
const arrivals = { forward: arrivalFrom(48), back: arrivalFrom(-48), reduced: arrivalFrom(0) };

/** Shows the model's page. Pages are known by their position. */
export const ModelPagerView = observer(function ModelPagerView<Item>(props: Props<Item>) {
  const { model, data, renderItem, keepMounted } = props;
  const { currentPage } = model;
  const reduced = useReducedMotion();
  const [turn, setTurn] = useState<{ page: number; movement?: Movement }>({ page: currentPage });
  if (turn.page !== currentPage) {
    const way = currentPage > turn.page ? 'forward' : 'back';
    setTurn({ page: currentPage, movement: arrivals[reduced ? 'reduced' : way] });
  }

  return (
    <View style={styles.pager}>
      {data.map((item, index) => {
        const shown = index === currentPage;
        return (
          (shown || keepMounted) && (
            <KeyframesView
              key={index}
              movement={shown ? turn.movement : undefined}
              {...inert(!shown)}
              pointerEvents={shown ? 'auto' : 'none'}
              style={[StyleSheet.absoluteFill, !shown && styles.hidden]}
            >
              {renderItem({ item, index })}
            </KeyframesView>
          )
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  pager: { flex: 1, overflow: 'hidden' },
  hidden: { opacity: 0, zIndex: -1 },
});
