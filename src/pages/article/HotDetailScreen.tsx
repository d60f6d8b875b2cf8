import { useState } from 'react';
import { View } from 'react-native';
import { PageView } from '#/components';
import { useParams } from '#/navigation';
import { CommentedPage } from './components/CommentedPage';
import { EventDetail } from './components/hot/EventDetail';
import { HotBar, useBarHeight } from './components/hot/HotBar';
import { HotPicture } from './components/hot/HotPicture';
import { RelatedContent } from './components/hot/RelatedContent';
import { useItemPage } from './useItemPage';

const BAR_APPEARS_AT = 10;

export default function HotDetailScreen() {
  const { ID, num } = useParams('hotDetailScreen');
  const page = useItemPage({ ID, ItemType: 'news' });
  const { item, actions } = page;
  const barHeight = useBarHeight();
  const [isScrolled, setIsScrolled] = useState(false);
  if (!item) return <PageView isWhite statusObj={page.status} />;

  const picture = item.Resources?.[0];
  const hasBar = isScrolled || !picture;
  return (
    <PageView isWhite headerHide>
      <CommentedPage page={page} coveredHeight={barHeight} onScroll={(top) => setIsScrolled(top > BAR_APPEARS_AT)}>
        {picture ? <HotPicture item={item} picture={picture} num={num} /> : <View style={{ height: barHeight }} />}
        <EventDetail item={item} />
        <RelatedContent item={item} />
      </CommentedPage>
      <HotBar title={item.Title} isSolid={hasBar} onShare={actions.handleShare} />
    </PageView>
  );
}
