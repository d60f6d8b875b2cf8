import { ImageZoomView } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { moderateScale } from '#/theme';
import { AutoImage } from './AutoImage';
import { MediaFrame } from './MediaFrame';
import { largePictureAddress, pictureAddresses, pictureRatio } from './MessageUtils';
import { useMedia } from './useMedia';

export const MEDIA_WIDTH = moderateScale(90);
export const MAX_MEDIA_HEIGHT = 256;

export interface MediaBubbleProps {
  message: ImMessage;
  /** Called before the picture or video opens in full screen. */
  onOpen: () => void;
}

export function PictureBubble({ message, onOpen }: MediaBubbleProps) {
  useMedia(message);
  const { imageElem = { imageList: [] } } = message;
  const addresses = pictureAddresses(imageElem);
  const ratio = pictureRatio(imageElem);

  function show() {
    onOpen();
    const url = largePictureAddress(imageElem) ?? addresses[0];
    // Only the ratio of the dimensions counts.
    const dimensions = ratio ? { width: ratio, height: 1 } : undefined;
    if (url) ImageZoomView.show(0, [{ url, dimensions }]);
  }

  return (
    <MediaFrame message={message} label="圖片" onPress={show}>
      <AutoImage addresses={addresses} width={MEDIA_WIDTH} ratio={ratio} maxHeight={MAX_MEDIA_HEIGHT} />
    </MediaFrame>
  );
}
