import { PressCard } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { CardFacts } from './CardFacts';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { videoCover } from './contentItem';
import { NotInterestedButton } from './NotInterestedButton';
import { VideoPoster } from './VideoPoster';

interface VideoItemThreeProps {
  item: ContentItem;
  onPlayMicroVideo?: () => void;
}

/** A card for a video with a large picture; it does not play in the list. */
export function VideoItemThree({ item, onPlayMicroVideo }: VideoItemThreeProps) {
  const cover = videoCover(item);
  return (
    <PressCard onPress={onPlayMicroVideo}>
      <CardFrame>
        <CardTitle title={item.Title} />
        <VideoPoster
          picture={cover && getResizeImgURL(cover, 750, 90)}
          duration={item.Duration}
          style={styles.poster}
        />
        <CardFacts item={item} reads={(item.AddReadCount ?? 0) + (item.ReadCount ?? 0)}>
          <NotInterestedButton ID={item.ID} />
        </CardFacts>
      </CardFrame>
    </PressCard>
  );
}

const styles = scaleStyle({ poster: { height: 390, marginTop: 20 } });
