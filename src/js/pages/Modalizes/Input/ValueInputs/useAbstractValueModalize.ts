import { useMyModalize } from '@/components/modalize';

/** The common logic of all sheets that ask for a value. The inputs of a pair have their own placeholders. */
export function useAbstractValueModalize({
  placeholder,
  multiple,
}: {
  placeholder?: string;
  multiple?: boolean;
}) {
  return { ...useMyModalize(), placeHolders: multiple ? ['От', 'До'] : [placeholder] };
}
