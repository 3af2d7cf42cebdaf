import { act, fireEvent, render, screen } from '@testing-library/react';
import { NavigationService } from '@/services/navigation';
import { aRecord } from '../../../../../local-platform/samples';
import { BidModel, type BidRecord } from '../BidModel';
import { BidCardDetailContext } from '../context';
import type { BidAddResultInputs } from '../openers';
import { AbstractFieldResultContactsFormController } from './AbstractFieldResultContactsFormController';
import { ContactResult } from './ContactResult';
import { StandardFieldResultsComponents } from './StandardFieldResultsComponents';

jest.mock('@/services/navigation', () => ({
  ...jest.requireActual('@/services/navigation'),
  useComponentId: () => 'card',
}));

test('a result whose form was opened before the card rebuilt its fields is shown', () => {
  const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('form');
  const bid = new BidModel(aRecord('bid', { id: 14 }) as BidRecord, { baseWebUrl: '' });
  const card = () => (
    <BidCardDetailContext value={bid}>
      <StandardFieldResultsComponents
        controller={new AbstractFieldResultContactsFormController({ resultContacts: [] })}
      />
    </BidCardDetailContext>
  );
  const { rerender } = render(card());
  fireEvent.click(screen.getByRole('button', { name: 'Добавить результат' }));
  const { onNewResultAdded } = push.mock.calls[0]![1].passProps as BidAddResultInputs;
  rerender(card());
  const time = new Date().toISOString();
  act(() => onNewResultAdded(ContactResult.fromTextAndTime({ text: 'Ждёт показа', time })));
  expect(screen.getByText('Ждёт показа')).toBeTruthy();
});
