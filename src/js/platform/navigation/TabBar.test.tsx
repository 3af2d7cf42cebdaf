import { act, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { navigationTree } from './NavigationTree';
import { registerScreens } from './screens';
import { TabBar } from './TabBar';

test('a tab has its dot until all is read, and a number in its place', async () => {
  registerScreens({ Chats: async () => ({ default: () => null }) });
  const children = [{ children: [{ id: 'CHATS', name: 'Chats' }] }];
  await act(() => navigationTree.setRoot({ bottomTabs: { children } }));
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <TabBar />
    </SafeAreaInsetsContext>,
  );
  const color = 'rgb(1, 2, 3)';
  const hasDot = (visible: boolean, badge?: string) => {
    act(() =>
      navigationTree.mergeOptions('CHATS', { bottomTab: { dotIndicator: { visible, color }, badge } }),
    );
    return screen.getByRole('tab').innerHTML.includes(color);
  };
  expect([hasDot(true), hasDot(true, '3'), hasDot(false)]).toEqual([true, false, false]);
});
