import type { AnalyticsParams } from '@/platform/analytics';
import { AnalyticsEventBuilder } from './AnalyticsEventBuilder';

type Word = string | null | undefined;

/** Puts an event together: the words of its name, in order, and its parameters. */
export class AnalyticEventStringBuilder {
  event_arr: string[] = [];
  params: AnalyticsParams = {};

  addStr(word: Word) {
    if (word) this.event_arr.push(word);
    return this;
  }

  addParam(key: string, value: string | undefined) {
    this.params[key] = value;
    return this;
  }

  addListActionStr = this.addStr;
  addActionStr = this.addStr;
  addEavActionStr = this.addStr;
  addCommunicationActionStr = this.addStr;
  addExternalObjectActionStr = this.addStr;
  addModerationActionStr = this.addStr;
  addObjectRealtyActionStr = this.addStr;
  addRelationActionStr = this.addStr;
  addCustomStringStr = this.addStr;

  addRouteAliasParam(alias: string | undefined) {
    return this.addParam('alias', alias);
  }

  addRelationAliasParam(alias: string | undefined) {
    return this.addParam('relation_alias', alias);
  }

  addModerationTypeParam(type: string | undefined) {
    return this.addParam('moderation_type', type);
  }

  build() {
    const string = this.event_arr.join('_');
    return {
      event: new AnalyticsEventBuilder({ string }).reduceString().formatEventString().build(),
      params: this.params,
    };
  }
}
