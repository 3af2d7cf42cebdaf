/** How long a picture is kept after its last use: a row that scrolls back needs no second request. */
const KEPT_UNUSED = 30_000;

const RASTER = /^image\/(png|jpe?g|gif|webp|bmp|avif)$/;

/**
 * A `blob:` address has the app's own origin: opened in a tab, the script of an SVG could read the stored
 * tokens. A `data:` address has no origin.
 */
async function addressOf(picture: Blob) {
  if (RASTER.test(picture.type)) return URL.createObjectURL(picture);
  const bytes = Array.from(new Uint8Array(await picture.arrayBuffer()), (byte) => String.fromCharCode(byte));
  const type = picture.type.startsWith('image/svg') ? 'image/svg+xml' : 'application/octet-stream';
  return `data:${type};base64,${btoa(bytes.join(''))}`;
}

interface Picture {
  address: Promise<string>;
  shownBy: number;
  forget?: ReturnType<typeof setTimeout>;
}

/** Pictures that a browser fetches with request headers. Views that show the same picture share it. */
export class FetchedPictures {
  private pictures = new Map<string, Picture>();

  constructor(private request: typeof fetch = (...asked) => fetch(...asked)) {}

  /** The picture's address within this page, until `release`. */
  take(key: string, uri: string, headers: Record<string, string>) {
    let picture = this.pictures.get(key);
    if (!picture) {
      picture = { address: this.load(uri, headers), shownBy: 0 };
      this.pictures.set(key, picture);
      // A failure is not kept, so the next view tries again.
      picture.address.catch(() => this.pictures.delete(key));
    }
    const taken = picture;
    taken.shownBy++;
    clearTimeout(taken.forget);
    return { address: taken.address, release: () => this.release(key, taken) };
  }

  private async load(uri: string, headers: Record<string, string>) {
    const answer = await this.request(uri, { headers });
    if (!answer.ok) throw new Error(`The picture was refused: ${answer.status}`);
    return addressOf(await answer.blob());
  }

  private release(key: string, picture: Picture) {
    if (--picture.shownBy > 0) return;
    picture.forget = setTimeout(() => {
      if (this.pictures.get(key) === picture) this.pictures.delete(key);
      picture.address.then(URL.revokeObjectURL, () => {});
    }, KEPT_UNUSED);
  }
}

export const pictures = new FetchedPictures();
