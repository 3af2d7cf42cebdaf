import { type SharedLink, sharing } from '@/platform/sharing';
import { ClipboardService } from './ClipboardService';

export class ShareService {
  /** Opens the system's share sheet; its failure, and leaving it without a choice, go to the caller. */
  static async shareLink({ url, title }: SharedLink): Promise<void> {
    const shown = await sharing.shareLink({ url, title });
    // Some browsers have no share sheet; there the link can at least be pasted.
    if (!shown) await ClipboardService.setClipboard({ str: url });
  }
}
