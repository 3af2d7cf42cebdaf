import { allStories } from '@/base/story';
import { EBottomTabId, NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import { openFromMenu, pause, see, takeFaults } from '../phone';

test('every story is drawn', async () => {
  await openFromMenu('Библиотека компонентов');
  await see('ZemlarBook');
  expect(allStories.length).toBeGreaterThan(0);
  const faults: string[] = [];
  for (const storyConfig of allStories) {
    const id = await NavigationService.push(EBottomTabId.MENU, {
      name: NAVIGATION_COMPONENTS.ZemlarBookStory.name,
      passProps: { storyConfig },
      options: { animation: 'none' },
    });
    // The data that a story loads is drawn, too.
    await pause(50);
    faults.push(...takeFaults().map((fault) => `${storyConfig.name}: ${fault}`));
    await NavigationService.pop(id);
  }
  expect(faults).toEqual([]);
});
