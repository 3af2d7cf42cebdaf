/** Whether a text holds what was typed, in letters of either case. Nothing typed is held by every text. */
export const filterTextWithSearchText = (text: string, searchText: string): boolean =>
  text.toLowerCase().includes(searchText.toLowerCase());

export const filterItemsWithTitleFunction = <T>({
  items,
  getTitle,
  searchText,
}: {
  items: readonly T[];
  getTitle: (item: T) => string;
  searchText: string;
}): T[] => items.filter((item) => filterTextWithSearchText(getTitle(item), searchText));
