/*
 * Shows the dialog with texts and a destructive flag that can be edited through knobs.
 */
import { knobs, storyOf } from '@/base/story';
import { GlobalStyles } from '@/theme';
import { Dialog } from './Dialog';
import { DialogModel } from './DialogModel';

/**
 * Stands in for both answers, so pressing a button has no effect.
 */
const nothing = () => {};

export default storyOf('Components', 'DefaultDialog', () => {
  // Built anew whenever the story function runs, so it takes the current knob values.
  const model = new DialogModel({
    isDestructive: knobs.boolean('isDestructive', false),
    description: knobs.text('description', 'описание'),
    label: knobs.text('label', 'Hello'),
    actionText: knobs.text('actionText', 'Выйти'),
    discardText: knobs.text('discardText', 'Отмена'),
  });
  return (
    <Dialog
      model={model}
      onAccept={nothing}
      onDiscard={nothing}
      style={GlobalStyles.default_margin_4}
      testID="story_dialog"
    />
  );
});
