import { EBottomTabId, NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { back, gone, press, see } from '../phone';

test('the widgets, a list behind a number, the dial and the rating', async () => {
  await see(/^Новые клиенты \(\d+\)$/);
  await see(/^Продажа .* № \d+$/);
  await see('Показать еще');

  await press(/, Продавцы: \d+$/);
  await see('Позвонить');
  await back();

  await press('speed_dial_main');
  await see('speed_dial_deal');
  await back();
  await gone('speed_dial_deal');

  const { name } = NAVIGATION_COMPONENTS.AgentAndAgentShaftRatingWidget;
  await NavigationService.push(EBottomTabId.DESKTOP, { name });
  await see('Столица');
  await press('По валу');
  await press('Период');
  await see('Полугодие');
  await back();
  await back();
  await see('Мои сделки');
});
