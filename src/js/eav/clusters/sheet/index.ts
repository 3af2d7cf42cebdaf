/** Loaded by `withMapSheet`: a plain import would copy the large library into each screen's script. */
let sheet: typeof import('./MapEavModelList') | undefined;

/** Loads a screen and the sheet that it draws. */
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
