import { handleShare, ModalShare } from '#/features/sharing';
import { buildConfig } from '#/config/buildConfig';
import { postBoxInfo } from '#/net/endpoints/tasks';
import { ignoreError } from '#/platform/ignoreError';

/** Shares the blind boxes. The page can limit the offered ways to share. */
export async function handleBoxShare(payload: unknown) {
  const { platform } = payload as { platform?: unknown };
  const select = await ModalShare.show(Array.isArray(platform) ? platform : undefined).catch(ignoreError);
  if (!select) return;
  // Registers the user as a sharer. Sharing continues even if this fails.
  postBoxInfo({ body: {} }).catch(ignoreError);
  handleShare({
    select,
    title: '盲盒交友',
    description: '有趣的交友玩法，快來認識更多的朋友吧~',
    webpageUrl: `${buildConfig.H5_PREFIX_TT}/blindbox/home`,
    thumbImageUrl: `${buildConfig.OSS_PREFIX}/kestro-logo/box.png`,
  });
}
