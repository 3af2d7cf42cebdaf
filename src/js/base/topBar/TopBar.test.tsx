import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Text } from '@/base/text';
import { NavigationProvider, navigationTree } from '@/platform/navigation';
import { NavigationService } from '@/services/navigation';
import { TopBar, type TopBarProps } from './TopBar';

const pop = jest.spyOn(NavigationService, 'pop').mockResolvedValue(undefined as never);
beforeEach(() => pop.mockClear());

const draw = (props: TopBarProps) =>
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <NavigationProvider value="page">
        <TopBar {...props} />
      </NavigationProvider>
    </SafeAreaInsetsContext.Provider>,
  );

describe.each([
  ['the drawn back button', () => fireEvent.click(screen.getByTestId('back_button'))],
  ['the hardware back button', () => act(() => void navigationTree.back.run('page'))],
])('%s', (_, press) => {
  test('pops the screen', () => {
    draw({ showBack: true });
    press();
    expect(pop.mock.calls).toEqual([['page']]);
  });

  test('runs the handler of the page instead', () => {
    const onSpecificBack = jest.fn();
    draw({ showBack: true, onSpecificBack });
    press();
    expect(onSpecificBack).toHaveBeenCalledTimes(1);
    expect(pop).not.toHaveBeenCalled();
  });

  test('leaves the search first', () => {
    const onBackPressed = jest.fn();
    draw({ showBack: true, title: 'Заявки', searchProps: { searchable: true, onBackPressed } });
    expect(screen.queryByText('Заявки')).toBeNull();
    expect(document.activeElement).toBe(screen.getByRole('textbox'));
    press();
    expect(onBackPressed).toHaveBeenCalledTimes(1);
    expect(pop).not.toHaveBeenCalled();
  });
});

test('a header without a back button still answers the hardware one, until it goes', () => {
  const { unmount } = draw({ title: 'Заявки' });
  act(() => void navigationTree.back.run('page'));
  expect(pop).toHaveBeenCalledTimes(1);
  unmount();
  expect(navigationTree.back.run('page')).toBe(false);
});

test('a view as the title stands alone', () => {
  draw({ title: <Text>Свой вид</Text>, subtitle: 'Подпись' });
  expect(screen.getByText('Свой вид')).toBeTruthy();
  expect(screen.queryByText('Подпись')).toBeNull();
});

test('a button without an icon is the search', () => {
  const onPress = jest.fn();
  draw({ title: 'Заявки', rightButtons: [{ Icon: { name: 'Filter' }, onPress() {} }, { onPress }] });
  fireEvent.click(screen.getByRole('button', { name: 'Найти' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
