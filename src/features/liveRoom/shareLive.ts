import { buildConfig } from '#/config/buildConfig';
import { handleShare, ModalShare } from '#/features/sharing';
import { ignoreError } from '#/platform/ignoreError';

/** Asks where to, and shares a room's page; `path` is its place on the company's web site. */
export function shareLive(path: string, title: string, thumbImageUrl = '') {
  const page = { title, description: '更多精彩直播尽在Kestrovia~', webpageUrl: buildConfig.H5_PREFIX_TT + path };
  ModalShare.show()
    .then((select) => handleShare({ select, ...page, thumbImageUrl }))
    .catch(ignoreError);
}
