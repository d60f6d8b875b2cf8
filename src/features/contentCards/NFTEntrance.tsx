import { Text } from 'react-native';
import { Icon, PressView } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle, themeMap } from '#/theme';

const NFT_WANTED = 1;
const NFT_MADE = 2;

interface NFTEntranceProps {
  nftInfo: Pick<ContentItem, 'CreateNft' | 'CreateNftStatus'>;
  onPress?: () => void;
}

/** A link to an item's NFT; hidden until the NFT has been created. */
export function NFTEntrance({ nftInfo, onPress }: NFTEntranceProps) {
  if (nftInfo.CreateNft !== NFT_WANTED || nftInfo.CreateNftStatus !== NFT_MADE) return null;
  return (
    <PressView style={styles.button} onPress={onPress}>
      <Text style={styles.text}>NFT詳情</Text>
      <Icon name="right" size={scalePx(24)} color={themeMap.$Primary} />
    </PressView>
  );
}

const styles = scaleStyle({
  button: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 160,
    height: 50,
    margin: 10,
    marginRight: 20,
    marginBottom: 20,
    borderWidth: 1,
    borderColor: '$Primary',
    borderRadius: 5,
  },
  text: { fontSize: 24, color: '$Primary' },
});
