import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { getPurchasedFilterArray, onBuyBulkShortPlay } from '#/features/episodes';
import { useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import type { ShortPlay } from '../feedItem';
import { overVideo } from '../item/overVideo';

interface BulkOfferProps {
  play: ShortPlay;
  onBought: () => void;
  onQuickClose: () => void;
}

/** Offers to unlock all remaining coin episodes together. */
export function BulkOffer({ play: { id, videos }, onBought, onQuickClose }: BulkOfferProps) {
  const shortPlayUrls = useAppSelector(({ microReducer }) => microReducer.shortPlayUrls);
  const [locked, coins] = getPurchasedFilterArray({ goldArray: videos, shortPlayUrls, resourceId: id });
  if (!locked.length) return null;

  async function buy() {
    if (await onBuyBulkShortPlay({ resourceId: id, videos, handleQuickClose: onQuickClose })) onBought();
  }

  return (
    <View style={styles.bar}>
      <Text style={styles.text}>
        含{locked.length}集 <Text style={styles.price}>需{coins}金幣</Text>
      </Text>
      <PressView style={[overVideo.pill, styles.button]} onPress={buy}>
        <Text style={overVideo.pillText}>立即解鎖</Text>
      </PressView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: moderateScale(15),
    paddingVertical: moderateScale(8),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: themeMap.$Divider,
  },
  text: { fontSize: moderateScale(14), color: '#333' },
  price: { color: themeMap.$Primary },
  button: { paddingHorizontal: moderateScale(20) },
});
