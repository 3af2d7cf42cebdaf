/** Viewers know a file by its ending, and a type such as "application/vnd.ms-excel" holds none. */
export const extensionOf = ({ basename, mime }: { basename?: string; mime?: string }) =>
  /\.(\w+)$/.exec(basename ?? '')?.[1] ?? mime?.split('/')[1] ?? '';
