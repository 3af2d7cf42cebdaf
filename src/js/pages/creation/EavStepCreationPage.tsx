import { useEffect, useState } from 'react';
import { ofApplication } from '@/eav/applications';
import { BottomSheetStepCreationWrapper, FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import { CreationPageModel, type StepCreationProps } from '@/eav/creation/steps';
import { KeyboardAdjustService } from '@/services/device';
import { useNavigationStatusBarAppearance } from '@/services/navigation';
import { ColorTheme } from '@/theme';

/** Creates a record by the steps that its application names. */
export default function EavStepCreationPage(props: StepCreationProps) {
  const route = ofApplication(props.applicationInfo.alias, 'stepCreation')!;
  const [model] = useState(() => new CreationPageModel(route, props));
  useEffect(() => void model.init(), [model]);
  // The steps make room for the keyboard by themselves.
  useEffect(() => KeyboardAdjustService.setMode({ mode: 'adjustNothing' }), []);
  useNavigationStatusBarAppearance({ backgroundColor: ColorTheme.WHITE });
  return route.componentWrapper === 'fullScreen' ? (
    <FullScreenStepCreationWrapper model={model} />
  ) : (
    <BottomSheetStepCreationWrapper model={model} />
  );
}
