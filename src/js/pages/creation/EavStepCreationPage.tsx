import { useEffect, useState } from 'react';
import { ofApplication } from '@/eav/applications';
import { BottomSheetStepCreationWrapper, FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import { CreationPageModel, type CreationRouteEntry, type StepCreationProps } from '@/eav/creation/steps';
import { KeyboardAdjustService } from '@/services/device';
import { useNavigationStatusBarAppearance } from '@/services/navigation';
import { ColorTheme } from '@/theme';

/** Creates a record by the steps of its application. Draws nothing if the application has none. */
export default function EavStepCreationPage(props: StepCreationProps) {
  const route = ofApplication(props.applicationInfo.alias, 'stepCreation');
  return route && <Creation route={route} props={props} />;
}

function Creation({ route, props }: { route: CreationRouteEntry; props: StepCreationProps }) {
  const [model] = useState(() => new CreationPageModel(route, props));
  useEffect(() => void model.init(), [model]);
  // The steps themselves make room for the keyboard.
  useEffect(() => KeyboardAdjustService.setMode({ mode: 'adjustNothing' }), []);
  useNavigationStatusBarAppearance({ backgroundColor: ColorTheme.WHITE });
  return route.componentWrapper === 'fullScreen' ? (
    <FullScreenStepCreationWrapper model={model} />
  ) : (
    <BottomSheetStepCreationWrapper model={model} />
  );
}
