import type { ContentItem } from '#/net/contract/items';
import { getVideoPreview } from '#/features/player';
import { PressView } from '#/components';
import { SidePictureCard } from './SidePictureCard';

interface VideoItemTwoProps {
  item: ContentItem;
  goToVideoDetail?: (item: ContentItem) => void;
  showBorderBottom?: boolean;
}

export const VideoItemTwo = ({ item, goToVideoDetail, showBorderBottom }: VideoItemTwoProps) => (
  <PressView onPress={() => goToVideoDetail?.(item)}>
    <SidePictureCard
      isVideo
      item={item}
      picture={getVideoPreview(item.CoverURL, item.VideoPreviewPic)}
      showBorderBottom={showBorderBottom}
    />
  </PressView>
);
