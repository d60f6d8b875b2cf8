import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { CardWords, Icon } from '#/components';
import { calcDeduction, offerOf, PriceAndBuy, ProductCard, ProfitLabel, SaleProgress } from '#/features/products';
import type { ActivitySlot, ListedProduct } from '#/net/contract/mall';
import { scalePx, scaleStyle, themeMap, windowWidth } from '#/theme';
import { calSeckillStatus, type SeckillStatus, shownSlot, startTime } from './slots';
import { SlotTab } from './SlotTab';
import { useSale } from './useSale';

const WORDING = { open: '立即搶', upcoming: '即將開搶' };
const UPCOMING_COLOR = '#ff860d';
const FLAME = {
  fill: 'M12.5 2.5c.5 4 6.5 6.5 6.5 12a7 7 0 0 1-14 0c0-2.3 1-4 2.5-5.5.3 1.3.8 2 1.7 2.5-.4-3.7.8-7 3.3-9z',
};

interface ListItemSeckillProps {
  item: ListedProduct;
  startAt: string;
  status: SeckillStatus | undefined;
  onRefused: () => void;
}

function ListItemSeckill({ item, startAt, status, onRefused }: ListItemSeckillProps) {
  const isUpcoming = status === 'upcoming';
  const { title, picture, price, award } = offerOf(item);
  const { limit, rate, percent, button, press } = useSale(item, isUpcoming, WORDING, onRefused);
  return (
    <ProductCard title={title} picture={picture} onPress={press}>
      {isUpcoming ? (
        <CardWords style={styles.row}>
          <Text style={styles.coming}>限量{limit}件</Text>
          <View style={styles.divider} />
          <Text style={styles.coming}>{startTime(startAt)}开抢</Text>
        </CardWords>
      ) : (
        <CardWords style={styles.row}>
          <SaleProgress width={200} height={28} rate={rate} content={`已售${percent}%`} />
          <Text style={styles.limit}>{button.state === 'soldOut' ? `${limit}件已抢完` : `限量${limit}件`}</Text>
        </CardWords>
      )}
      <PriceAndBuy price={price} size={44} {...button}>
        <ProfitLabel type="deduction" value={calcDeduction(award)} />
      </PriceAndBuy>
    </ProductCard>
  );
}

const NOTES: Record<SeckillStatus, string> = {
  past: '昨日精選',
  started: '已開始',
  selling: '搶購中',
  upcoming: WORDING.upcoming,
};
const TAB = { width: windowWidth / 6 };

/** The flash sale section: tabs for the start times, and the selected time's products. */
export function ListSectionSeckill({ data, onRefused }: { data: ActivitySlot[]; onRefused: () => void }) {
  // Begins with the default slot, so that a reload with another default does not move the section.
  const [chosen, setChosen] = useState(() => shownSlot(data));
  const slot = shownSlot(data, chosen);
  const strip = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);

  /** Scrolls to the selected tab once; after that, the user decides. */
  function showSelected() {
    if (hasScrolled.current) return;
    hasScrolled.current = true;
    const index = data.findIndex((each) => each === slot);
    strip.current?.scrollTo({ x: index * TAB.width, animated: false });
  }

  return (
    <View role="region" aria-label="限時秒殺" style={styles.section}>
      <View style={styles.header}>
        <View style={styles.name}>
          <Text accessibilityRole="header" style={styles.title}>
            限時秒殺
          </Text>
          <View style={styles.hot}>
            <Text style={styles.hotText}>已開搶</Text>
            <Icon name={FLAME} size={scalePx(26)} color={themeMap.$Orange} />
          </View>
        </View>
        <ScrollView
          ref={strip}
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={showSelected}
        >
          {data.map((each, slotIndex) => {
            const status = calSeckillStatus(each);
            return (
              <SlotTab
                key={slotIndex}
                title={startTime(each.startAt)}
                note={status ? NOTES[status] : ''}
                isSelected={each === slot}
                style={TAB}
                onSelect={() => setChosen(each)}
              />
            );
          })}
        </ScrollView>
      </View>
      <View style={styles.cards}>
        {slot?.Sitem?.map((item, row) => (
          <ListItemSeckill
            // The id is in the key, so that a press never acts on another product that has just moved here.
            key={`${row} ${offerOf(item).id}`}
            item={item}
            startAt={slot.startAt}
            status={calSeckillStatus(slot)}
            onRefused={onRefused}
          />
        ))}
      </View>
    </View>
  );
}

const styles = scaleStyle({
  section: { marginTop: 20 },
  cards: { gap: 20 },
  header: { flexDirection: 'row', backgroundColor: '$White' },
  name: { width: 176, justifyContent: 'center', gap: 6, paddingLeft: 20, backgroundColor: '#fff4ef' },
  title: { fontSize: 30, lineHeight: 40, fontWeight: '$Medium', color: '$BlackS' },
  hot: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  hotText: { fontSize: 22, lineHeight: 34, color: '$Orange' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  limit: { fontSize: 22, color: '$BlackL' },
  coming: { fontSize: 24, color: UPCOMING_COLOR },
  divider: { width: 1, height: 20, backgroundColor: UPCOMING_COLOR },
});
