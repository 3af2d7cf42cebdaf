import { observer } from 'mobx-react-lite';
import { MySwitch } from '@/base/MySwitch';
import type { EKnobType, KnobModel } from '@/base/story';

export const StoryBookBooleanKnob = observer(function StoryBookBooleanKnob({
  model,
}: {
  model: KnobModel<EKnobType.BOOLEAN>;
}) {
  return <MySwitch aria-label={model.title} selected={model.value} onSelectedChange={model.onChange} />;
});
