import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { FadeIn } from '@/components/fadeIn';
import { ModalizeFooter } from '@/components/modalize';
import { ModelPagerView } from '@/components/pager';
import { Still } from '@/components/still';
import { type BlockRecord, StepBlockForFormsStore } from '@/eav/forms';
import { FocusView } from '@/platform/focus';
import { ColorTheme } from '@/theme';
import type { AbstractFullScreenModel } from './AbstractFullScreenModel';
import { EavStepCreationPlaceholder, ErrorComponent } from './states';
import type { StepButtons } from './useStepButtons';

export interface WrapperProps {
  model: AbstractFullScreenModel;
  onClose?: () => void;
}

export const showsSteps = ({ initDataLoading, hasErrorInitData, store }: AbstractFullScreenModel) =>
  !initDataLoading && !hasErrorInitData && store !== undefined;

/** Shows the children when the steps are loaded. Until then it shows a skeleton or the failure. */
export const WhenReady = observer(function WhenReady(props: WrapperProps & { children: ReactNode }) {
  if (showsSteps(props.model)) return <FadeIn style={styles.fill}>{props.children}</FadeIn>;
  return props.model.initDataLoading ? (
    <EavStepCreationPlaceholder />
  ) : (
    <ErrorComponent error="Не удалось получить данные" />
  );
});

const renderStep = ({ item: { blocks } }: { item: BlockRecord }) =>
  blocks instanceof StepBlockForFormsStore && blocks.component && <blocks.component model={blocks} />;

export const Steps = observer(function Steps({ model }: WrapperProps) {
  const { takesInput, swiperModel, title } = model;
  return (
    <FocusView role="group" aria-label={title} arrival={swiperModel.currentPage} style={styles.fill}>
      <Still when={!takesInput}>
        <ModelPagerView model={swiperModel} data={model.store?.currentBlocks ?? []} renderItem={renderStep} />
        {!takesInput && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
      </Still>
    </FocusView>
  );
});

interface FooterProps extends Pick<ComponentProps<typeof ModalizeFooter>, 'needToShowLine' | 'onLayout'> {
  model: AbstractFullScreenModel;
  buttons: StepButtons;
  /** The first part of both buttons' test ids. */
  testID: string;
}

export const StepsFooter = observer(function StepsFooter({ model, buttons, testID, ...rest }: FooterProps) {
  const { isStart, isEnd } = model.swiperModel;
  return (
    <ModalizeFooter
      {...rest}
      supportBottomSafeArea
      loading={model.creating || model.loading}
      Left={{
        title: model.leftButtonText,
        appearanceType: 'link_black',
        state: 'enabled',
        onPress: buttons.back,
        testID: `${testID}_${isStart ? 'cancel' : 'back'}`,
      }}
      Right={{
        title: model.rightButtonText,
        state: model.rightButtonState,
        waiting: buttons.waiting.get() && model.rightButtonState !== 'disabled',
        onPress: buttons.next,
        testID: `${testID}_${isEnd ? 'create' : 'next'}`,
      }}
    />
  );
});

export const CloseButton = (props: { onPress: () => void; testID?: string }) => (
  <AppearancePressable
    {...props}
    stateAppearancesType="icon"
    Icon={{ name: 'Close', props: { width: 16, height: 16 } }}
  />
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  veil: { backgroundColor: ColorTheme.WHITE_0_48 },
});
