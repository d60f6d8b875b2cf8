import type { ContentItem } from '#/net/contract/items';
import { getVideoPreview } from '#/utils/playAddress';
import { PressView } from '../pressables/PressView';
import { SidePictureCard } from './SidePictureCard';

interface VideoItemTwoProps {
  item: ContentItem;
  goToVideoDetail: (item: ContentItem) => void;
}

export const VideoItemTwo = ({ item, goToVideoDetail }: VideoItemTwoProps) => (
  <PressView onPress={() => goToVideoDetail(item)}>
    <SidePictureCard isVideo item={item} picture={getVideoPreview(item.CoverURL, item.VideoPreviewPic)} />
  </PressView>
);
