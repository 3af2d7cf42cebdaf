/*
 * Gives a news item its text as an object with html; a record without the content field leaves it
 * undefined.
 */
import { type EavRecord, formatEavField } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';

export class NewsModel extends EavModelForCardDetail {
  readonly content: { html: string } | undefined;

  constructor(record: EavRecord) {
    super(record);
    const field = this.getField('content');
    this.content = field && { html: formatEavField({ inputData: { field }, emptyPlaceholder: '' }) };
  }
}
