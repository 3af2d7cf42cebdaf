export const isShownInside = () => false;

export const FileView = () => null;
