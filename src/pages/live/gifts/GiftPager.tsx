import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { LiveGiftRecord } from '#/net/contract/liveRooms';
import { scaleStyle, windowWidth } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { toArraySection } from '#/utils/lists';

const GIFTS_PER_PAGE = 8;

interface GiftPagerProps {
  gifts: LiveGiftRecord[];
  chosenId: number | undefined;
  onChoose: (id: number) => void;
}

export function GiftPager({ gifts, chosenId, onChoose }: GiftPagerProps) {
  const pages = toArraySection(gifts, GIFTS_PER_PAGE);
  const pager = useRef<ScrollView>(null);
  const chosenPage = pages.findIndex((page) => page.some(({ id }) => id === chosenId));
  // The pager opens at the page of the selected gift, so that users see which gift they send.
  const [startPage] = useState(Math.max(chosenPage, 0));
  const [shownPage, setShownPage] = useState(startPage);
  return (
    <View style={styles.pager}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        accessibilityRole="radiogroup"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onContentSizeChange={() => pager.current?.scrollTo({ x: startPage * windowWidth, animated: false })}
        onScroll={({ nativeEvent }) => setShownPage(Math.round(nativeEvent.contentOffset.x / windowWidth))}
      >
        {pages.map((page, index) => (
          <View key={index} style={styles.page}>
            {page.map(({ id, name, images, price }) => (
              <PressView
                key={id}
                accessibilityRole="radio"
                aria-checked={id === chosenId}
                style={[styles.cell, id === chosenId && styles.chosen]}
                onPress={() => onChoose(id)}
              >
                <Image src={images} resizeMode="contain" backgroundColor="transparent" style={styles.icon} />
                <Text numberOfLines={1} style={styles.name}>
                  {name}
                </Text>
                <Text style={styles.price}>{calcPrice(price)}</Text>
              </PressView>
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.length > 1 &&
          pages.map((_, index) => <View key={index} style={[styles.dot, index === shownPage && styles.red]} />)}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  pager: { minHeight: 420, paddingTop: 20 },
  page: { width: 750, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', paddingLeft: 3 },
  cell: { width: 186, height: 186, alignItems: 'center', justifyContent: 'center', gap: 4, borderRadius: 12 },
  chosen: { backgroundColor: '#4B4B4B' },
  icon: { width: 80, height: 80 },
  name: { maxWidth: '100%', paddingHorizontal: 8, fontSize: 24, color: '$White' },
  price: { fontSize: 20, color: '$BlackL' },
  dots: { height: 10, flexDirection: 'row', justifyContent: 'center', gap: 12 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '$BlackM' },
  red: { backgroundColor: '$Primary' },
});
