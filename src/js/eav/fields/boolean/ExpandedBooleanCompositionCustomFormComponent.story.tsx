/*
 * A story for a group that opens with a switch: a boolean field, then a text field and a second
 * boolean field. The group's first form decides whether the other two are shown.
 */
import { useMemo } from 'react';
import { storyOf } from '@/base/story';
import {
  AbstractCompositionCustomForm,
  AbstractFieldBooleanFormController,
  AbstractFieldTextFormController,
  type ChoiceItem,
} from '@/eav/forms';
import { StoryField, storyField } from '../frame/storyField';

const { yes, no } = AbstractFieldBooleanFormController.getDefaultValues();

/**
 * The options are a parameter so that the story can cover a field with both options and one with
 * none.
 */
const yesNo = (key: string, data: ChoiceItem[]) =>
  new AbstractFieldBooleanFormController({
    ...storyField({ key, formOptions: { type: 'boolean' } }),
    storeProps: { sections: [{ key: 'static_items', data }] },
    Component: 'FormBooleanComponent',
  });

export default storyOf('Fields', 'ExpandedBooleanComposition', () => {
  // The empty dependency list builds the forms once, so the state of the switch survives a redraw
  // of the story.
  const controller = useMemo(() => {
    const text = new AbstractFieldTextFormController({
      ...storyField({ key: '54', title: '123', hint: '123', formOptions: { type: 'text' } }),
      storeProps: {},
      Component: 'StandardTextComponent',
    });
    // The order of `forms` matters: the first one acts as the switch. `key3` gets no options at
    // all.
    return new AbstractCompositionCustomForm({
      key: '123',
      component: 'ExpandedBooleanCompositionCustomFormComponent',
      forms: [yesNo('key', [no, yes]), text, yesNo('key3', [])],
    });
  }, []);
  return <StoryField controller={controller} />;
});
