import { buildConfig } from '#/config/buildConfig';
import { handleShare, ModalShare } from '#/features/sharing';
import { reportError } from '#/platform/reportError';

/** Opens the share sheet for a room's web page. */
export function shareLive(path: string, title: string, thumbImageUrl = '') {
  const page = { title, description: '更多精彩直播尽在Kestrovia~', webpageUrl: buildConfig.H5_PREFIX_TT + path };
  ModalShare.show()
    .then((select) => handleShare({ select, ...page, thumbImageUrl }))
    .catch(reportError);
}
