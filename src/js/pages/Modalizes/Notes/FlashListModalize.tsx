import { ContentHeightSheet, SheetSectionList, useMyModalize } from '@/components/modalize';
import type { AnySectionListProps } from '@/services/sheets';

/** A sheet with a list that its opener describes. */
export default function FlashListModalize({ listProps }: { listProps: AnySectionListProps }) {
  return (
    <ContentHeightSheet {...useMyModalize()}>
      <SheetSectionList {...listProps} />
    </ContentHeightSheet>
  );
}
