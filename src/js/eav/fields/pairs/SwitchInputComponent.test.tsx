import { fireEvent, render, screen } from '@testing-library/react';
import { AbstractCompositionCustomForm, AbstractFilterFormController } from '@/eav/forms';
import { SwitchInputComponent } from './SwitchInputComponent';

test.each([
  { case: 'both editable', before: [true, true], states: ['10', '01', '10'] },
  { case: 'the second alone', before: [false, true], states: ['10', '01', '10'] },
  { case: 'neither', before: [false, false], states: ['00', '00', '00'] },
])('$case: one side at a time', ({ before, states }) => {
  const forms = before.map((editable, index) =>
    AbstractFilterFormController.getRandomFulledAbstractField({
      key: String(index),
      formOptions: { editable },
    }),
  );
  render(<SwitchInputComponent controller={new AbstractCompositionCustomForm({ key: 'price', forms })} />);
  const state = () => forms.map(({ editable }) => Number(editable)).join('');
  const seen = [state()];
  for (const _ of states.slice(1)) {
    fireEvent.click(screen.getByRole('button', { name: 'Поменять местами' }));
    seen.push(state());
  }
  expect(seen).toEqual(states);
});
