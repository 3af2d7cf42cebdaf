/** @jest-environment node */
import { type AnalyticsEntry, analytics } from '@/platform/analytics';
import { AnalyticsService } from './AnalyticsService';
import { NavigationAnalyticsService } from './NavigationAnalyticsService';

/** What an action sends. */
function sentBy(action: () => void): AnalyticsEntry[] {
  const before = analytics.records.length;
  action();
  return analytics.records.slice(before);
}

afterEach(() => AnalyticsService.clear());

test.each([
  { case: 'as it is', name: 'a'.repeat(39), event: 'a'.repeat(39) },
  { case: 'one too long', name: `ab_${'c'.repeat(37)}`, event: `ab_${'c'.repeat(36)}` },
  {
    case: 'word by word',
    name: 'my_bid_widget_expired_pressed_audio_result_speed',
    event: 'my_bi_wi_exp_pressed_audio_result_speed',
  },
  { case: 'no word to shorten', name: Array(15).fill('ab').join('_'), event: Array(15).fill('ab').join('_') },
  { case: 'hyphens', name: 'external-object', event: 'external_object' },
])('an event is named $case', ({ name, event }) => {
  expect(sentBy(() => AnalyticsService.logEvent(name))).toEqual([{ event, params: undefined }]);
});

test.each([
  {
    case: 'absent words leave no gap',
    log: () => AnalyticsService.logEavModerationEvent({ route_alias: 'bid', type: 'banner', action: 'more' }),
    sent: [{ event: 'more', params: { alias: 'bid', moderation_type: 'banner' } }],
  },
  {
    case: 'a tab is part of the name',
    log: () =>
      AnalyticsService.logEavTabActionEvent({ route_alias: 'deal', action: 'select_tab', tab: 'docs' }),
    sent: [{ event: 'select_tab_docs', params: { alias: 'deal' } }],
  },
  {
    case: 'external objects name themselves',
    log: () => AnalyticsService.logExternalObjectActionEvent({ action: 'crateObjectRealty' }),
    sent: [{ event: 'crateObjectRealty', params: { alias: 'external-object' } }],
  },
  { case: 'nothing to name sends nothing', log: () => AnalyticsService.logListActionEvent({}), sent: [] },
])('$case', ({ log, sent }) => {
  expect(sentBy(log)).toEqual(sent);
});

test('ignored people are not counted, but their screens are', () => {
  AnalyticsService.ignoreUserIds.add(7);
  AnalyticsService.init(7);
  const act = () => {
    AnalyticsService.logEvent('call');
    AnalyticsService.setRoles(['Agent', 'HR']);
    NavigationAnalyticsService.setAppearingView({ componentName: 'Menu' });
  };
  expect(sentBy(act)).toEqual([{ screen: 'Menu' }]);
  AnalyticsService.clear();
  expect(sentBy(act)).toEqual([
    { event: 'call', params: undefined },
    { property: 'roles', value: 'Agent,HR' },
    { screen: 'Menu' },
  ]);
});
