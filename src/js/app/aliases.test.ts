/** @jest-environment node */
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { ofApplication } from '@/eav/applications';
import { hasGenericCard } from '@/eav/navigation';
import { stepCreationAliases } from '@/eav/navigation/stepCreation';
import { AppRoutesDictionary, NAVIGATION_COMPONENTS } from '@/services/navigation';
import { ApplicationRouteNavigationService } from '@/services/signedIn';

const configs = join(__dirname, '../configs');
const aliases = [...AppRoutesDictionary.keys()];

beforeAll(() => {
  for (const alias of readdirSync(configs))
    for (const file of ['card', 'creation'])
      if (existsSync(join(configs, alias, `${file}.ts`)) || existsSync(join(configs, alias, file)))
        require(join(configs, alias, file));
});

const hasSteps = (alias: string) => Boolean(ofApplication(alias, 'stepCreation'));

test('steps open for the applications that have some, and for no others', () => {
  expect(aliases.filter((alias) => stepCreationAliases.has(alias))).toEqual(aliases.filter(hasSteps));
  const shown = aliases.filter(
    (alias) =>
      AppRoutesDictionary.get(alias)?.creationPage?.componentName ===
      NAVIGATION_COMPONENTS.EavStepCreationPage.name,
  );
  const offered = aliases.filter(ApplicationRouteNavigationService.checkCouldCreateAliasInApp);
  expect([...shown, ...offered].filter((alias) => !hasSteps(alias))).toEqual([]);
});

test('the generic card opens for applications that have a configuration for it', () => {
  expect(aliases.filter((alias) => hasGenericCard(alias) && !ofApplication(alias, 'card'))).toEqual([]);
});
