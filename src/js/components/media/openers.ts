import type { DocumentGroup } from '@/platform/documents';
import type { OpenedFile } from '@/platform/files';
import { gallery } from '@/platform/gallery';
import { NavigationService, MODALIZE_NAVIGATION_COMPONENTS as SHEETS } from '@/services/navigation';
import { Alpha } from '@/services/sheets';
import { pickFiles } from './sources/pickFiles';
import type { TFile } from './TFile';

export interface CameraRollPickerInputs {
  /** Gets the files after the sheet has closed. */
  onSelectedPaths: (files: TFile[]) => void;
  /** The types that the document picker accepts; by default pictures. */
  contentTypes?: readonly DocumentGroup[];
  /** The grid shows photos with either value. */
  assetType?: 'All' | 'Photos';
  /** Whether several files can be picked in a browser; by default true. */
  multiple?: boolean;
}

export interface ShownImage {
  uri: string;
  mime: string;
}

export interface ImagesListInputs {
  images: readonly ShownImage[];
  /** The place of the picture that is shown first, from 0. */
  initialIndex: number;
}

export interface EditedImage extends ShownImage {
  /** Whether the photo is excluded from adverts. */
  notAdvertise?: boolean;
  /** How far the photo is turned to the right, in degrees. */
  rotate?: number;
}

export interface ImageEditorInputs {
  getImages: () => readonly EditedImage[];
  /** Gets the remaining photos in their new order. */
  onPressSaveImage: (images: Required<EditedImage>[]) => void;
  initialIndex?: number;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    CameraRollPickerModalize: CameraRollPickerInputs;
    ImagesListModalize: ImagesListInputs;
    DocumentModalize: OpenedFile;
    ImageEditorModalize: ImageEditorInputs;
  }
}

export function toPickFromCameraRollModalize(passProps: CameraRollPickerInputs) {
  const { contentTypes, onSelectedPaths, multiple } = passProps;
  // A browser gives no photos for the sheet, and its own picker also offers the camera.
  if (!gallery.getPhotos) return pickFiles(contentTypes, onSelectedPaths, multiple);
  const { name } = SHEETS.CameraRollPickerModalize;
  return NavigationService.showModal({ name, passProps, options: Alpha });
}

export const toImageListModalize = (passProps: ImagesListInputs) =>
  NavigationService.showModal({
    name: SHEETS.ImagesListModalize.name,
    passProps,
    options: { animation: 'fade', backgroundColor: 'black' },
  });

export const toDocumentModalize = (passProps: OpenedFile) =>
  NavigationService.showModal({ name: SHEETS.DocumentModalize.name, passProps });

export const toImageEditorModalize = (passProps: ImageEditorInputs) =>
  void NavigationService.showModal({
    name: SHEETS.ImageEditorModalize.name,
    passProps,
    options: { animation: 'rise' },
  });
