export interface PickedDocument {
  name: string;
  mimeType: string;
  bytes: Buffer<ArrayBuffer>;
}

/** What lies around the app on this phone. */
export const device = {
  /** The phone's files, by their addresses. */
  files: new Map<string, Buffer<ArrayBuffer>>(),
  /** The system's first picture: it goes by itself with the first view, if nobody holds it (SplashScreenManager.kt). */
  splash: { isHeld: false, hide() {} },
  /** The names of the photos in the library, the newest first. */
  photos: [] as string[],
  /** Where the library keeps a photo. One that lies in the cloud and cannot be fetched has no file. */
  fileOfPhoto: (name: string) => `file:///storage/emulated/0/DCIM/${name}`,
  /** The pictures that the app holds in memory to convert them. */
  held: new Set<object>(),
  /** What keeps the screen on. */
  awake: new Set<string>(),
  photoAccess: 'all' as 'all' | 'limited' | 'none',
  /** How often the system has asked the person for the photos. */
  questions: 0,
  /** A photo that was taken while the app was ended to make room for the camera. */
  photoOfEndedApp: undefined as string | undefined,
  /** Ends the choice in the system's document picker, while that is open. */
  pick: undefined as ((documents: PickedDocument[]) => void) | undefined,
  /** The file that another app shows, while it does. */
  viewer: undefined as { data: string; type?: string; close(): void } | undefined,
};
