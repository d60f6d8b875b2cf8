import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { buildConfig } from '#/config/buildConfig';
import type { VideoCover, VideoInfo } from '#/features/publishing';
import { useRequest } from '#/loading';
import { getAuthVideoURL } from '#/net/endpoints/creator';
import { expectSuccess } from '#/net/returnCodes';
import { decrypt_with_aes } from '#/utils/files/aes';
import { useUploader } from '../editor/useUploader';

/** The signed address with which authors can watch their unpublished video. */
async function signedAddress(URL: string) {
  const { Data = '' } = expectSuccess(await getAuthVideoURL({ body: { URL }, showError: false }));
  return decrypt_with_aes(Data, buildConfig.AES_KEY);
}

const stillFrameOf = ({ screenshotPath, screenshotWidth, screenshotHeight }: VideoInfo): VideoCover => ({
  uri: screenshotPath,
  width: screenshotWidth,
  height: screenshotHeight,
});

/** Uploads a short video and its cover as soon as the editor opens. */
export function useVideoUploads(initialVideo?: VideoInfo, initialCover?: VideoCover | null) {
  const { status, send } = useUploader();
  const [video, setVideo] = useState(initialVideo);
  const [cover, setCover] = useState(initialCover ?? (initialVideo && stillFrameOf(initialVideo)) ?? null);
  const [isSendingMissing, setSendingMissing] = useState(false);
  const [hasBegun, setBegun] = useState(!!initialVideo?.remoteVideoURL);

  const [coversOnWay, setCoversOnWay] = useState(0);
  /** The numbers of the last cover sent and of the visible one. */
  const lastCover = useRef({ sent: 0, shown: 0 });

  async function sendCover(next: VideoCover, signal?: AbortSignal) {
    const turn = ++lastCover.current.sent;
    setCoversOnWay((count) => count + 1);
    const remoteVideoPreviewURL = await send({ path: next.uri, folder: 'images' }, signal);
    setCoversOnWay((count) => count - 1);
    // Ignores the automatic cover if one that the user picked is visible. One that was only sent may still fail.
    if (!remoteVideoPreviewURL || turn < lastCover.current.shown) return;
    lastCover.current.shown = turn;
    setCover({ ...next, remoteVideoPreviewURL });
  }
  async function sendVideo({ isCompress, compressVidPath, uri }: VideoInfo) {
    setBegun(true);
    const path = isCompress ? compressVidPath : uri;
    const remoteVideoURL = await send({ path, folder: 'videos', label: '視頻' });
    if (remoteVideoURL) setVideo((former) => former && { ...former, remoteVideoURL });
  }
  /** Uploads whatever is still missing, also after a failure. */
  async function sendMissing() {
    if (isSendingMissing) return;
    setSendingMissing(true);
    if (cover && !cover.remoteVideoPreviewURL) await sendCover(cover);
    if (video && !video.remoteVideoURL) await sendVideo(video);
    setSendingMissing(false);
  }
  const begin = useEffectEvent(sendMissing);
  // Waits a moment, since an effect must not change state directly.
  useEffect(() => queueMicrotask(begin), []);

  const address = video?.remoteVideoURL;
  // The preview's address is not stored in drafts, as its signature expires.
  const preview = useRequest(() => signedAddress(address!), { key: address, enabled: !!address });

  return {
    status,
    video,
    // Without a signed address, the plain one is tried.
    previewVideoURL: preview.value || (preview.isLoading ? undefined : address),
    cover,
    /** Whether the upload of the video itself has begun. */
    hasBegun,
    isUploaded: Boolean(address && cover?.remoteVideoPreviewURL) && coversOnWay === 0,
    sendMissing,
    sendCover,
  };
}
