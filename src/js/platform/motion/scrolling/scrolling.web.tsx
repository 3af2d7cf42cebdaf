import { autorun, observable, runInAction } from 'mobx';
import { useLayoutEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { placeAt } from './following';
import type * as Declared from './scrolling';

export const useScrollOffset: typeof Declared.useScrollOffset = () =>
  useState(() => observable({ value: 0 }))[0];

export function OffsetList<Item>({ offset, ...rest }: Declared.OffsetListProps<Item>) {
  return (
    <FlatList
      {...rest}
      // Views that follow the list need the offset in every frame.
      scrollEventThrottle={offset ? 1 : rest.scrollEventThrottle}
      onScroll={({ nativeEvent }) =>
        runInAction(() => {
          if (offset) offset.value = nativeEvent.contentOffset.y;
        })
      }
    />
  );
}

export const FollowingView: typeof Declared.FollowingView = ({ offset, opacity, translateY, ...rest }) => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const { style } = view.current as unknown as HTMLElement;
    return autorun(() => {
      const place = placeAt({ opacity, translateY }, offset.value);
      style.opacity = String(place.opacity);
      style.transform = `translateY(${place.translateY}px)`;
    });
  }, [offset, opacity, translateY]);
  return <View {...rest} ref={view} />;
};
