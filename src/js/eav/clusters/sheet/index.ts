/** The sheet's library is large: imported plainly, it would be copied into the script of each screen that has it. */
let sheet: typeof import('./MapEavModelList') | undefined;

/** Loads the sheet together with a screen that draws it. */
export const withMapSheet =
  <Screen>(loadScreen: () => Promise<Screen>) =>
  async () => {
    const [screen, loaded] = await Promise.all([loadScreen(), import('./MapEavModelList')]);
    sheet = loaded;
    return screen;
  };

export function loadedSheet() {
  if (!sheet) throw new Error('A screen with a sheet over its map is not registered withMapSheet');
  return sheet;
}
