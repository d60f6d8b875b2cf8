import * as Updates from 'expo-updates';
import { prepareRestart } from './restart';

export interface UpdateInfo {
  /** Whether a newer code package is available; the other fields describe it. */
  update: boolean;
  name?: string;
  description?: string;
  /** Text that was entered when the package was published; a leading number above 0 makes the update mandatory. */
  metaInfo?: string;
}

const describe = (manifest: Partial<Updates.Manifest> | undefined): Omit<UpdateInfo, 'update'> => ({
  ...(manifest && 'metadata' in manifest && manifest.metadata),
});

export async function check(): Promise<UpdateInfo> {
  // Builds without an update service never find updates.
  if (!Updates.isEnabled) return { update: false };
  const { isAvailable, isRollBackToEmbedded, manifest } = await Updates.checkForUpdateAsync();
  // A rollback is announced to all phones, also to those that already run the installed code.
  const isTakenBack = isRollBackToEmbedded && !Updates.isEmbeddedLaunch;
  return isAvailable || isTakenBack ? { update: true, ...describe(manifest) } : { update: false };
}

export const getRunning = async () =>
  Updates.isEnabled && !Updates.isEmbeddedLaunch ? describe(Updates.manifest) : undefined;

export async function download(_update: UpdateInfo, onProgress: (received: number, total: number) => void) {
  const subscription = Updates.addUpdatesStateChangeListener(({ context }) =>
    onProgress(Math.round(context.downloadProgress * 100), 100),
  );
  try {
    await Updates.fetchUpdateAsync();
  } finally {
    subscription.remove();
  }
}

export const switchNow = () => prepareRestart().then(() => Updates.reloadAsync());

/** Nothing to do: the phone always starts the newest downloaded package. */
export const switchLater = async () => {};
