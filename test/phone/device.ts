export interface PickedDocument {
  name: string;
  mimeType: string;
  bytes: Buffer<ArrayBuffer>;
}

/** The parts of this phone outside the app. */
export const device = {
  /** The phone's files, by their addresses. */
  files: new Map<string, Buffer<ArrayBuffer>>(),
  /** The splash screen. It goes with the first view, unless it is held (SplashScreenManager.kt). */
  splash: { isHeld: false, hide() {} },
  /** The names of the photos in the library, the newest first. */
  photos: [] as string[],
  /** The address of a photo's file. A photo in the cloud that cannot be loaded has no file there. */
  fileOfPhoto: (name: string) => `file:///storage/emulated/0/DCIM/${name}`,
  /** The pictures that the app holds in memory for conversion. */
  held: new Set<object>(),
  /** The tags that keep the screen on. */
  awake: new Set<string>(),
  photoAccess: 'all' as 'all' | 'limited' | 'none',
  /** How often the system has asked the user for access to the photos. */
  questions: 0,
  /** A photo taken after Android had ended the app to make room for the camera. */
  photoOfEndedApp: undefined as string | undefined,
  /** Returns a choice from the system's document picker. Undefined while that is closed. */
  pick: undefined as ((documents: PickedDocument[]) => void) | undefined,
  /** The file that is open in another app. */
  viewer: undefined as { data: string; type?: string; close(): void } | undefined,
};
