import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { Resource, ResourceConditions } from '#/net/contract/hall';
import { moderateScale, themeMap } from '#/theme';
import { LoadingVeil } from '../LoadingVeil';
import { TurnButton } from '../TurnButton';
import { useTurningPages } from '../useTurningPages';
import { cardRow, HallItem } from './HallItem';
import { BLOCK_SIZE, fetchResources } from './requests';

interface BlockTitleProps {
  title: string;
  onMore?: () => void;
}

interface ItemBlockProps extends BlockTitleProps {
  resources: readonly Resource[] | undefined;
  /** Filter with which further pages of the block are requested; without it the block has a single page. */
  source?: ResourceConditions;
  onOpen: (resource: Resource) => void;
}

export function ItemBlock({ title, resources, source, onOpen, onMore }: ItemBlockProps) {
  const { rows, isTurning, turn } = useTurningPages(resources, (pageNo) =>
    fetchResources({ ...source }, pageNo, BLOCK_SIZE),
  );
  if (!rows.length) return null;
  return (
    <View role="group" aria-label={title}>
      <BlockTitle title={title} onMore={onMore} />
      <View style={[cardRow, styles.cards]}>
        {rows.map((item) => (
          <HallItem key={item.ID} item={item} onPress={onOpen} />
        ))}
      </View>
      {source && <TurnButton onPress={turn} />}
      {isTurning && <LoadingVeil />}
    </View>
  );
}

export const BlockTitle = ({ title, onMore }: BlockTitleProps) => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {onMore && (
      <PressView hitSlop={10} style={styles.more} onPress={onMore}>
        <Text style={styles.moreText}>更多</Text>
        <Icon name="right" size={moderateScale(13)} color={themeMap.$BlackL} />
      </PressView>
    )}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', height: moderateScale(46), paddingHorizontal: moderateScale(6) },
  title: { flex: 1, fontSize: moderateScale(17), fontWeight: '600', color: themeMap.$BlackS },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: moderateScale(13), color: themeMap.$BlackL },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
});
