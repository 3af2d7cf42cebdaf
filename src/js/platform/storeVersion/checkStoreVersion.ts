import { deviceInfo } from '../device';

export interface StoreVersion {
  /** The store has a newer version than the one that runs. */
  isNeeded: boolean;
  storeUrl: string;
}

const partsOf = (version: string) => version.split('.').map(Number);

function isNewer(version: string, than: string) {
  const running = partsOf(than);
  const difference = partsOf(version)
    .map((part, index) => part - (running[index] ?? 0))
    .find((by) => by !== 0);
  return difference !== undefined && difference > 0;
}

/** Only Apple's store has a public address for this. Elsewhere the result is undefined. */
export async function checkStoreVersion(app = deviceInfo): Promise<StoreVersion | undefined> {
  if (app.system !== 'ios') return undefined;
  const id = encodeURIComponent(app.applicationId);
  const reply = await fetch(`https://itunes.apple.com/lookup?country=ru&bundleId=${id}`);
  const { results }: { results?: { version: string; trackViewUrl: string }[] } = await reply.json();
  const [listed] = results ?? [];
  return listed && { isNeeded: isNewer(listed.version, app.version), storeUrl: listed.trackViewUrl };
}
