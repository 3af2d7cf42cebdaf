/** Viewers need a file extension, and a MIME type such as "application/vnd.ms-excel" contains none. */
export const extensionOf = ({ basename, mime }: { basename?: string; mime?: string }) =>
  /\.(\w+)$/.exec(basename ?? '')?.[1] ?? mime?.split('/')[1] ?? '';
