export interface LibraryPhoto {
  /** The content type where the system knows it (Android), else "image". */
  type: string;
  image: { uri: string; filename?: string; extension?: string; fileSize?: number };
}

export interface PhotoPage {
  photos: LibraryPhoto[];
  hasNextPage: boolean;
  /** Where the next page begins. */
  endCursor?: string;
}

export interface PhotoQuery {
  first: number;
  after?: string;
}

/** The `code` of the failure when the person lets nobody see the photos. */
export const ACCESS_DENIED = 'E_PHOTO_LIBRARY_AUTH_DENIED';

export interface Gallery {
  /** The photos of the phone, the newest first. Absent where people choose in the system's own picker. */
  getPhotos?: (query: PhotoQuery) => Promise<PhotoPage>;
  /** The photos of an app that the system had ended are offered no longer: those that were attached, or all. */
  forgetRescued?: (attached?: readonly LibraryPhoto[]) => Promise<void>;
  /** A HEIC picture as a JPEG of its own. Absent where pictures are handed on as they are. */
  toJpeg?: (path: string) => Promise<{ path: string; size: number }>;
}

declare global {
  var photoLibrary: Gallery['getPhotos'];
}
