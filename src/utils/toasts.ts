import { device } from '#/platform/device/device';
import { moderateScale } from '#/theme';
import { notices, type TopToastOptions } from './notices';

const look = { fontColor: '#fff', backgroundColor: 'rgba(0, 0, 0, 0.7)', fontWeight: '400' } as const;

function showAlone(options: TopToastOptions) {
  notices.hideAllTop();
  notices.showTop({ ...look, ...options });
}

/** Distance from `top` in points, by platform; what `diff` gives replaces it, except 0. */
const offsets = { ios: moderateScale(7.5), android: moderateScale(39.5) };

type TopOptions = TopToastOptions & { diff?: Partial<typeof offsets> };

/** Shows a toast near the top, in place of any other one. */
export const toastShow = ({ top = 0, diff, ...options }: TopOptions) =>
  showAlone({ top: top + (diff?.[device.os] || offsets[device.os]), ...options });

export const toastCenterShow = (options: TopToastOptions) =>
  showAlone({ placement: 'center', animationType: 'slide-in', ...options });
