import type { CloudUploadPart } from '#/net/contract/cloud';

/** A shorter bar looks as if nothing happened. */
const LEAST_PERCENT = 20;

/** How much of a file has been uploaded, in whole percent. */
export function getUploadProgress(parts: readonly CloudUploadPart[], id: string) {
  const stored = parts.filter((part) => part.id === id);
  const total = stored[0]?.totalPart;
  return total ? Math.max(LEAST_PERCENT, Math.round((stored.length * 100) / total)) : LEAST_PERCENT;
}
