/** Whether a text contains the search text, ignoring case. Every text contains an empty one. */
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
