import { type Links, links } from '@/platform/links';
import type { CardScreenName } from '@/services/navigation';
import { ApplicationRouteNavigationService, closeMenus } from './ApplicationRouteNavigationService';

export interface ParsedLink {
  protocol: string;
  domain: string;
  facade_alias: string;
  modelId: number;
}

/** Opens the record that a link names: `<scheme>://<host>/<alias>/<id>`, the form of its web address. */
export class DeeplinkingService {
  /** Whether the link that launched the app has been looked at; it is acted on once. */
  wasInitApp = false;
  observingListener?: () => void;
  private launch?: Promise<void>;

  constructor(
    private source: Pick<Links, 'launchUrl' | 'launchScreen' | 'onUrl'> = links,
    private routes: Pick<
      typeof ApplicationRouteNavigationService,
      'handleEavAlias'
    > = ApplicationRouteNavigationService,
  ) {}

  init(): void {
    void this.getInitialUrl();
    this.initObservingForURL();
  }

  clear(): void {
    this.observingListener?.();
    this.observingListener = undefined;
  }

  getInitialUrl(): Promise<void> {
    this.launch ??= this.openLaunchUrl();
    return this.launch;
  }

  initObservingForURL(): void {
    // The tabs may be set up again without a sign-out: a link must still open only one card.
    this.clear();
    this.observingListener = this.source.onUrl((url) => this.open(url));
  }

  parseUrl(url: string): ParsedLink | undefined {
    // Without the parameters that emails add to their links.
    const path = url.replace(/[?#].*$/s, '');
    const [protocol, domain, facade_alias, id] = path.split('/').filter(Boolean);
    if (!protocol || !domain || !facade_alias || !id?.trim()) return undefined;
    // "." and ".." would be path traversal, and encoding does not change them.
    if (facade_alias === '.' || facade_alias === '..') return undefined;
    const modelId = Number(id);
    return Number.isNaN(modelId) ? undefined : { protocol, domain, facade_alias, modelId };
  }

  private async openLaunchUrl() {
    try {
      const url = await this.source.launchUrl();
      if (url) this.open(url, this.source.launchScreen as CardScreenName | undefined);
    } catch {
      // If the link cannot be read, the app starts as usual.
    } finally {
      this.wasInitApp = true;
    }
  }

  private open(url: string, screen?: CardScreenName) {
    const link = this.parseUrl(url);
    if (!link) return;
    closeMenus();
    this.routes.handleEavAlias({ facade_alias: link.facade_alias, modelId: link.modelId, screen });
  }
}

export const deeplinkingService = new DeeplinkingService();
