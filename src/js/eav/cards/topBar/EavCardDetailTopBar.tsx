import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { Fragment, use, useMemo, useState } from 'react';
import { type LayoutChangeEvent, Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { screenHeading } from '@/base/headings';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { ColorfulTag, ColorfulTagModel } from '@/components/colorfulTag';
import { EavPageModelDetailWrapperContext, popIfShown } from '@/eav/navigation';
import { EavMarker, StatusColorfulTag } from '@/eav/tags';
import { FollowingView, useScrollOffset } from '@/platform/motion/scrolling';
import { leave, useUnsaved } from '@/services/leaving';
import { useComponentId, useHardwareBack } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import type { CardTopBarProps } from './AbstractEavCardDetailTopBarModel';
import { styles } from './EavCardDetailTopBar.styles';
import { useBandDrag } from './useBandDrag';
import { useTabBarAnimation } from './useTabBarAnimation';

const white = { Stroke: ColorTheme.WHITE, width: 24, height: 24 };

/** The coloured band over a card. Scrolling the card moves it without drawing it again. */
export const EavCardDetailTopBar = observer(function EavCardDetailTopBar(props: CardTopBarProps) {
  const { model, children } = props;
  const { topBarModel, initData } = model;
  const { top } = useSafeAreaInsets();
  const still = useScrollOffset();
  const scrollY = use(EavPageModelDetailWrapperContext)?.scrollY ?? still;
  const { onLayout, passing, appearing } = useTabBarAnimation();
  const [first, second, third = second, ...others] = topBarModel.colors;
  const drag = useBandDrag();
  // Without a status the subtitle is the last line, and would be unreadable on the pale end of the gradient.
  const fadesBelowHeading = !model.statusTagModel;

  const measure = (event: LayoutChangeEvent) => {
    onLayout(event);
    const height = event.nativeEvent.layout.height - top;
    if (height > model.barHeight) model.setBarHeight(height);
  };

  return (
    <View
      testID={`card_detail_${initData?.application.alias}`}
      style={styles.band}
      onLayout={measure}
      {...drag}
    >
      <LinearGradient colors={[first, second]} style={[styles.topRow, { paddingTop: top }]}>
        <BackButton />
        <FollowingView offset={scrollY} {...appearing} style={styles.compact} aria-hidden>
          <CompactTitles model={model} />
        </FollowingView>
        <View style={styles.rightButtons}>
          {topBarModel.rightButtons?.map((button, index) => (
            <Fragment key={index}>
              {index > 0 && <View style={styles.buttonGap} />}
              <AppearancePressable
                testID={button.Icon?.name ?? 'Search'}
                stateAppearances={Appearances.icon}
                {...button}
                Icon={button.Icon ?? { name: 'Search', props: white }}
              />
            </Fragment>
          ))}
        </View>
      </LinearGradient>
      <FollowingView offset={scrollY} {...passing} style={styles.passing}>
        {fadesBelowHeading && (
          <View style={[styles.passing, { backgroundColor: second }]}>
            <Heading {...props} />
          </View>
        )}
        <View style={[styles.expanded, styles.passing]}>
          <LinearGradient
            colors={[second, third, ...others]}
            locations={others.length === 2 ? stops : undefined}
            style={styles.ground}
          />
          {!fadesBelowHeading && <Heading {...props} />}
          <Tags {...props} />
          {children}
        </View>
        {Platform.OS === 'android' && (
          <FollowingView offset={scrollY} {...appearing} style={styles.separator} />
        )}
      </FollowingView>
    </View>
  );
});

/** The places of the gradient's colours. White texts must not lie on its pale end. */
const stops = [0, 0.45, 0.82, 1] as const;

/** A letter's width. A title that would be cut off is left out: all orders begin with the same word. */
const LETTER_WIDTH = 7.5;
/** In less width only a letter and an ellipsis would fit. */
const READABLE_WIDTH = 40;

const CompactTitles = observer(function CompactTitles({ model: { topBarModel } }: CardTopBarProps) {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  return (
    <View
      style={width < READABLE_WIDTH && styles.unreadable}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width >= topBarModel.title.length * LETTER_WIDTH && (
        <Text numberOfLines={1} style={styles.compactTitle}>
          {topBarModel.title}
        </Text>
      )}
      <Text numberOfLines={1} style={styles.subtitle}>
        {topBarModel.subtitle}
      </Text>
    </View>
  );
});

function BackButton() {
  const componentId = useComponentId();
  const { applyChanges, cardDetailStore } = use(EavPageModelDetailWrapperContext) ?? {};
  // A card without a way to save has nothing to lose.
  useUnsaved(() => Boolean(applyChanges && cardDetailStore?.didChange));
  const goBack = () => {
    if (componentId) void leave(componentId, () => void popIfShown(componentId));
  };
  useHardwareBack(goBack);
  return (
    <AppearancePressable
      testID="back_button"
      stateAppearances={Appearances.icon}
      Icon={{ name: 'ArrowLeft', props: white }}
      onPress={goBack}
    />
  );
}

const Heading = observer(function Heading({ model, onEntityUpdate }: CardTopBarProps) {
  const { markerModel, topBarModel } = model;
  const editable = use(EavPageModelDetailWrapperContext)?.cardInitData?.editable ?? false;
  return (
    <View style={[styles.heading, styles.passing]}>
      {markerModel && (
        <EavMarker
          model={markerModel}
          editable={editable}
          markerColor={markerModel.currentMarker ? undefined : ColorTheme.WHITE}
          style={styles.marker}
          onNewMarker={(marker) => markerModel.saveMarker(marker, onEntityUpdate)}
        />
      )}
      <View style={styles.titles}>
        <Text {...screenHeading} numberOfLines={5} style={styles.title}>
          {topBarModel.title}
        </Text>
        <Text style={styles.subtitle}>{topBarModel.subtitle}</Text>
      </View>
    </View>
  );
});

const Tags = observer(function Tags({ model }: CardTopBarProps) {
  const { statusTagModel, topBarModel } = model;
  const store = use(EavPageModelDetailWrapperContext)?.cardDetailStore;
  const chips = useMemo(
    () =>
      store?.getSpecialTopBarFields?.().map(({ key, text }) => ({
        key,
        model: new ColorfulTagModel({
          text,
          backgroundColor: ColorTheme.WHITE,
          textColor: ColorTheme.GREY_PRIMARY,
        }),
      })) ?? [],
    [store],
  );
  if (!statusTagModel && chips.length === 0) return null;
  const { colorTextBadge } = topBarModel;
  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={styles.tags}
      contentContainerStyle={styles.tagsContent}
    >
      {statusTagModel && (
        <StatusColorfulTag
          model={statusTagModel}
          size="Large"
          style={styles.status}
          textStyle={{ color: colorTextBadge }}
          strokeColor={colorTextBadge}
        />
      )}
      {chips.map((chip) => (
        <ColorfulTag key={chip.key} model={chip.model} size="Large" />
      ))}
    </ScrollView>
  );
});
