import { useMyModalize } from '@/components/modalize';

/** What every sheet that asks for a value needs; a pair has its own placeholders. */
export function useAbstractValueModalize({
  placeholder,
  multiple,
}: {
  placeholder?: string;
  multiple?: boolean;
}) {
  return { ...useMyModalize(), placeHolders: multiple ? ['От', 'До'] : [placeholder] };
}
