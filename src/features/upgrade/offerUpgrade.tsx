import { modalRootSiblings } from '#/components';
import { DownloadUpgrade, type UpgradeOffer } from './DownloadUpgrade';

interface Offer extends UpgradeOffer {
  isUpgrade: boolean;
}

const DELAY = 500;
let shown: { isPushy: boolean; close: () => void } | undefined;

/** One dialog at a time; only a hot update takes the place of another offer. */
function offer({ isUpgrade, ...inputs }: Offer, isPushy: boolean) {
  if (!isUpgrade || (shown && (shown.isPushy || !isPushy))) return;
  shown?.close();
  const remove = modalRootSiblings(() => <DownloadUpgrade {...inputs} isPushy={isPushy} onClose={close} />, DELAY);
  const close = () => {
    remove();
    shown = undefined;
  };
  shown = { isPushy, close };
}

/** Offers a newer package of the app's code, which is loaded while the app runs. */
export const getPushyUpgrade = (inputs: Offer) => offer(inputs, true);

/** Offers a newer release of the whole app, from the store or the download page. */
export const getVersionUpgrade = (inputs: Offer) => offer({ ...inputs, isForceUpgrade: false }, false);
