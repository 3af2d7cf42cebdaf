import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { ModalizeFooter } from '@/components/modalize';
import { KeyframesView, type Movement } from '@/platform/motion';
import type { ModalizeFooterModel } from './ModalizeFooterModel';

interface Props
  extends Omit<
    ComponentProps<typeof ModalizeFooter>,
    'Left' | 'Right' | 'store' | 'loading' | 'supportBottomSafeArea'
  > {
  model: ModalizeFooterModel;
  onLeftPressed?: () => void;
  onRightPressed?: () => void;
}

export const ModalizeFooterWithModel = observer(function ModalizeFooterWithModel({
  model,
  onLeftPressed,
  onRightPressed,
  ...props
}: Props) {
  const { Left, Right, leftText, rightText, loading, supportBottomSafeArea } = model;
  return (
    <KeyframesView movement={rising}>
      <ModalizeFooter
        {...props}
        loading={loading}
        supportBottomSafeArea={supportBottomSafeArea}
        Left={leftText ? { ...Left, title: leftText, onPress: onLeftPressed } : undefined}
        Right={{ ...Right, title: rightText, onPress: onRightPressed }}
      />
    </KeyframesView>
  );
});

const rising: Movement = {
  duration: 200,
  keyframes: {
    '0%': { transform: [{ translateY: '100%' }] },
    '100%': { transform: [{ translateY: 0 }] },
  },
};
