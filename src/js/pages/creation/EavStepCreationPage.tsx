import { useEffect, useState } from 'react';
import { ofApplication } from '@/eav/applications';
import { BottomSheetStepCreationWrapper, FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import { CreationPageModel, type CreationRouteEntry, type StepCreationProps } from '@/eav/creation/steps';
import { useNavigationStatusBarAppearance } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import NotReady from '../notReady/NotReady';

function StepCreation({ route, ...props }: StepCreationProps & { route: CreationRouteEntry }) {
  const [model] = useState(() => new CreationPageModel(route, props));
  useEffect(() => void model.init(), [model]);
  useNavigationStatusBarAppearance({ backgroundColor: ColorTheme.WHITE });
  return route.componentWrapper === 'fullScreen' ? (
    <FullScreenStepCreationWrapper model={model} />
  ) : (
    <BottomSheetStepCreationWrapper model={model} />
  );
}

/** Creates a record by the steps that its application names. */
export default function EavStepCreationPage(props: StepCreationProps) {
  const route = ofApplication(props.applicationInfo.alias, 'stepCreation');
  return route ? <StepCreation {...props} route={route} /> : <NotReady {...props} />;
}
