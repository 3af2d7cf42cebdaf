/*
 * Registers NewsModel for both the card and the list.
 */
import { application } from '@/eav/applications';
import { NewsModel } from './NewsModel';

application('news', {
  cardModel: ({ model }) => new NewsModel(model),
  listModel: ({ model }) => new NewsModel(model),
});
