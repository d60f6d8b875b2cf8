import type { ContentItem } from '#/net/contract/items';
import { getVideoPreview } from '#/utils/playAddress';
import { PressView } from '../pressables/PressView';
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
