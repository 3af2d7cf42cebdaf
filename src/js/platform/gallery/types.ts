export interface LibraryPhoto {
  /** The content type where the system knows it (Android), else "image". */
  type: string;
  image: { uri: string; filename?: string; extension?: string; fileSize?: number };
}

export interface PhotoPage {
  photos: LibraryPhoto[];
  hasNextPage: boolean;
  /** The cursor of the next page. */
  endCursor?: string;
}

export interface PhotoQuery {
  first: number;
  after?: string;
}

/** The `code` of the error when the user has denied access to the photos. */
export const ACCESS_DENIED = 'E_PHOTO_LIBRARY_AUTH_DENIED';

export interface Gallery {
  /** The phone's photos, the newest first. Absent where the user picks photos in the system's own dialog. */
  getPhotos?: (query: PhotoQuery) => Promise<PhotoPage>;
  /** Stops offering photos taken while Android had ended the app: the attached ones, or all of them. */
  forgetRescued?: (attached?: readonly LibraryPhoto[]) => Promise<void>;
  /** Makes a JPEG copy of a HEIC picture. */
  toJpeg?: (path: string) => Promise<{ path: string; size: number }>;
}

declare global {
  var photoLibrary: Gallery['getPhotos'];
}
