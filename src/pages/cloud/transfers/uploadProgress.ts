import type { CloudUploadPart } from '#/net/contract/cloud';

/** The minimum progress shown, in percent; a shorter bar would look empty. */
const LEAST_PERCENT = 20;

/** The uploaded share of a file in whole percent. */
export function getUploadProgress(parts: readonly CloudUploadPart[], id: string) {
  const uploaded = parts.filter((part) => part.id === id);
  const total = uploaded[0]?.totalPart;
  return total ? Math.max(LEAST_PERCENT, Math.round((uploaded.length * 100) / total)) : LEAST_PERCENT;
}
