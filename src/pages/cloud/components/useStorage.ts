import { useIsVip } from '#/features/account';
import { useCloudInfo } from '#/store/selectors';
import { getFileSize } from '#/utils/figures/counts';

/** The minimum width of the storage bar in percent; a shorter one would look empty. */
const LEAST_PERCENT = 10;

/** The cloud drive's storage as the screens show it. The texts are empty until it has loaded. */
export function useStorage() {
  const isVip = useIsVip();
  const { AllSize, UserLimit, VipLimit } = useCloudInfo() ?? {};
  const quota = isVip ? VipLimit : UserLimit;
  const isKnown = AllSize !== undefined && quota !== undefined;
  return {
    isVip,
    vipQuota: getFileSize(VipLimit, 0) ?? '',
    usage: isKnown ? `${getFileSize(AllSize, 1)}/${getFileSize(quota, 0)}` : '',
    remaining: isKnown ? getFileSize(Math.max(quota - AllSize, 0), 2) : '',
    percent: isKnown && quota > 0 ? Math.max((AllSize / quota) * 100, LEAST_PERCENT) : LEAST_PERCENT,
  };
}
