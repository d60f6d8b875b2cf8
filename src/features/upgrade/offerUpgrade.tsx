import { modalRootSiblings } from '#/components';
import { DownloadUpgrade, type UpgradeOffer } from './DownloadUpgrade';

export interface Offer extends UpgradeOffer {
  isUpgrade: boolean;
}

/** Milliseconds between an offer and the opening of its dialog. */
const DELAY = 500;

/** The open dialog. `isPushy` tells whether it offers a hot update; otherwise it offers a new release. */
let shown: { isPushy: boolean; close: () => void } | undefined;

/** Opens the dialog. An open one stays, unless it offers a new release and a hot update has been found. */
function offer({ isUpgrade, ...inputs }: Offer, isPushy: boolean) {
  const mayOpen = !shown || (isPushy && !shown.isPushy);
  if (!isUpgrade || !mayOpen) return;
  shown?.close();
  const remove = modalRootSiblings(() => <DownloadUpgrade {...inputs} isPushy={isPushy} onClose={close} />, DELAY);
  const close = () => {
    remove();
    shown = undefined;
  };
  shown = { isPushy, close };
}

/** Offers a hot update, which is downloaded while the app is running. */
export const getPushyUpgrade = (inputs: Offer) => offer(inputs, true);

/** Offers a new release. */
export const getVersionUpgrade = (inputs: Offer) => offer(inputs, false);
