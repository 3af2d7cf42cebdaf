import { useEffect } from 'react';
import { useFilesUpload } from '@/components/media';
import type { ObservableImage } from '@/eav/forms';
import { localNotifyService } from '@/services/toasts';

/** Views are told of a photo that has arrived when the form may be saved again. */
const REPORT_DELAY = 100;

const marks = [['field_external_id', 'images']] as const;

/** Uploads a picked photo as soon as it is shown; the returned function retries. */
export function usePhotoUpload(
  item: ObservableImage,
  {
    alias,
    isTakenOut,
    onUpdate,
  }: { alias: string; isTakenOut: () => boolean; onUpdate: (item: ObservableImage) => void },
) {
  const { uploadFile } = useFilesUpload({ alias, additionalFormData: marks });

  const upload = async () => {
    const { value, upload_id, localPath, type, uploading, fileName, extension } = item;
    if (value || upload_id !== undefined || !localPath || !type || uploading) return;
    item.setLoading(true);
    try {
      const { data } = await uploadFile(
        { path: localPath, type, originalName: fileName, extension },
        isTakenOut,
      );
      if (data?.[0] === undefined) throw new Error('The platform gave the photo no id');
      item.setUploadId(data[0]);
      setTimeout(() => onUpdate(item), REPORT_DELAY);
    } catch {
      if (!isTakenOut()) void localNotifyService.showError('Не удалось загрузить фотографию');
    } finally {
      item.setLoading(false);
    }
  };
  useEffect(() => void upload(), [item]);
  return upload;
}
