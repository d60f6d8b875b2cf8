import { Text, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import type { ItemPage } from '../useItemPage';

export function ActionRow({ page: { subject, actions } }: { page: ItemPage }) {
  const { isLiked, likeNum, isFavorite } = actions;
  const iconSize = scalePx(subject.ItemType === 'video' ? 40 : 36);
  return (
    <View role="group" accessibilityLabel="評價" style={styles.row}>
      <Pill
        name={`${isLiked ? '取消點贊' : '點贊'} ${likeNum}`}
        text={likeNum}
        icon={isLiked ? 'thumb-up-filled' : 'thumb-up'}
        iconSize={iconSize}
        isOn={isLiked}
        onPress={actions.appraise}
      />
      <Pill text="不喜歡" icon="thumb-down" iconSize={iconSize} onPress={actions.appraiseNo} />
      <Pill
        name={isFavorite ? '取消收藏' : '收藏'}
        text="收藏"
        icon={isFavorite ? 'star-filled' : 'star'}
        iconSize={iconSize}
        isOn={isFavorite}
        onPress={actions.handleFavorite}
      />
      <Pill text="分享" icon="share" iconSize={iconSize} onPress={actions.handleShare} />
    </View>
  );
}

interface PillProps {
  text: string | number;
  /** The accessibility label, when the visible text does not describe the action. */
  name?: string;
  icon: IconName;
  iconSize: number;
  isOn?: boolean;
  onPress: () => void;
}

function Pill({ text, name, icon, iconSize, isOn, onPress }: PillProps) {
  const color = isOn ? themeMap.$Primary : themeMap.$BlackM;
  return (
    <PressView accessibilityLabel={name} style={[styles.pill, isOn && styles.on]} onPress={onPress}>
      <Icon name={icon} size={iconSize} color={color} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </PressView>
  );
}

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 30,
    borderBottomWidth: 1,
    borderColor: '#EFEFEF',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 150,
    height: 68,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 40,
    borderColor: '#EAEAEA',
  },
  on: { borderColor: '$Primary' },
  text: { fontSize: 24 },
});
