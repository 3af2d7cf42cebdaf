import { act, fireEvent, render, screen } from '@testing-library/react';
import { AbstractFieldCategoryFormController, AbstractFilterFormController } from '@/eav/forms';
import { StepCategoryComponent, StepCustomItemPickerComponent } from './optionSteps';

test.each([StepCategoryComponent, StepCustomItemPickerComponent])(
  'a choice in a step takes its error away (view %#)',
  (View) => {
    const data = [
      { id: 1, text: 'Купить' },
      { id: 2, text: 'Продать' },
    ];
    const field = new AbstractFieldCategoryFormController({
      ...AbstractFilterFormController.getRandomConstructorProps({ key: 'need' }),
      storeProps: { sections: [{ key: '0', data }] },
    });
    field.setError('Выберите потребность');
    render(<View controller={field as never} />);
    act(() => void fireEvent.click(screen.getByText('Продать')));
    expect([field.text, field.errorText]).toEqual(['Продать', undefined]);
  },
);
