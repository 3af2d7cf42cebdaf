export interface SharedLink {
  url: string;
  title?: string;
}

export interface Sharing {
  /** Opens the system's share sheet; false where there is none. Rejects when sharing fails or is called off. */
  shareLink(link: SharedLink): Promise<boolean>;
}
