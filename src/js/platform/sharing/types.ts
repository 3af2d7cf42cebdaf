export interface SharedLink {
  url: string;
  title?: string;
}

export interface Sharing {
  /** Opens the system's share sheet; false where there is none. Rejects when sharing fails or is cancelled. */
  shareLink(link: SharedLink): Promise<boolean>;
}
