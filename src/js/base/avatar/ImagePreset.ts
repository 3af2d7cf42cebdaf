/** The sizes in which the platform gives a picture. */
export const ImagePreset = {
  Default: 'default',
  Full: 'full',
  Large: 'large',
  Middle: 'middle',
  LandscapeMiddle: 'landscape_middle',
  PortraitMiddle: 'portrait_middle',
  Small: 'small',
  FullObject: 'full_object',
  MiddleObject: 'middle_object',
  SmallObject: 'small_object',
  CardObject: 'card_object',
  PrintPhotoMainObject: 'print_photo_main_object',
  PrintPhotoObject: 'print_photo_object',
  UploadPreviewCommon: 'upload_preview_common',
  UploadPreviewComment: 'upload_preview_comment',
  UploadPreview: 'upload_preview',
  Avatar: 'avatar',
  MiniAvatar: 'avatar_40x40',
  ProfilePhoto: 'profile_photo',
  ProfilePhotoNew: 'profile_photo_new',
  ProfileReview: 'profile_review',
  PhotoTileReview: 'photo_tile_review',
  NewsPreview: 'news_preview',
  AchievementLandscape: 'achievement_landscape',
} as const;

/**
 * The union of the values, not of the keys: `avatar_40x40` fits, `MiniAvatar` does not. It rests
 * on `as const`, without which the values would widen to `string`. A preset added to the table
 * belongs to the type at once.
 */
export type ImagePresetName = (typeof ImagePreset)[keyof typeof ImagePreset];
