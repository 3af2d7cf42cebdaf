import { WrapSelectableChips } from '@/eav/cells';
import { registerFieldViews } from '@/eav/forms';
import { StandardFilterAddressComponent } from './address/StandardFilterAddressComponent';
import { ChipsDateFilterComponent } from './date/ChipsDateFilterComponent';
import { StandardFilterDateComponent } from './date/StandardFilterDateComponent';
import { ChoiceChip } from './frame';
import './kinds';
import { StandardFilterMarkerComponent } from './marker/StandardFilterMarkerComponent';
import { ChipStandardFilterNumberComponent } from './number/ChipStandardFilterNumberComponent';
import { StandartFilterNumberComponent } from './number/StandartFilterNumberComponent';
import { ChipsFilterFieldStatusComponent } from './options/ChipsFilterFieldStatusComponent';
import { WrapRelationChipsFilterCategoryComponent } from './options/WrapRelationChipsFilterCategoryComponent';
import { StandardFilterPhoneComponent } from './phone/StandardFilterPhoneComponent';
import { ChipsRelationFilterComponent } from './relation/ChipsRelationFilterComponent';
import { TextRelationFilterComponent } from './relation/TextRelationFilterComponent';
import { WrapRelationChipsFilterRelationComponent } from './relation/WrapRelationChipsFilterRelationComponent';
import { ChipFilterFieldTextComponent } from './text/ChipFilterFieldTextComponent';

const views = {
  StandardFilterMarkerComponent,
  StandardFilterAddressComponent,
  TextRelationFilterComponent,
  WrapRelationChipsFilterRelationComponent,
  WrapRelationChipsFilterCategoryComponent,
  WrapSelectableChipsFilterStatusComponent: WrapSelectableChips,
  WrapSelectableChipsFilterBooleanComponent: WrapSelectableChips,
  StandardFilterDateComponent,
  StandartFilterNumberComponent,
  StandardFilterPhoneComponent,
  ChipsRelationFilterComponent,
  ChipsCategoryFilterComponent: ChoiceChip,
  ChipsFilterFieldStatusComponent,
  ChipBooleanFilterComponent: ChoiceChip,
  ChipsDateFilterComponent,
  ChipFilterFieldTextComponent,
  ChipStandardFilterNumberComponent,
};
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
