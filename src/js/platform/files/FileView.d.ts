import type { ComponentType } from 'react';

/** Whether the app itself shows this file, by `FileView`: not every system has a viewer that could be opened for it. */
export function isShownInside(path: string): boolean;

export const FileView: ComponentType<{ path: string }>;
