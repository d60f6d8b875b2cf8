import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { WriteBar } from './WriteBar';

const cappedCount = (total: number) => (total > 999 ? '999+' : total);

interface BottomCommentContainerProps {
  isLiked: boolean;
  isFavorite: boolean;
  commentTotalCount?: number;
  showContentInput: () => void;
  goToComents: () => void;
  appraise: () => void;
  /** Handler of the favourite button, which is hidden without it. */
  handleFavorite?: () => void;
  /** Handler of the share button, which is hidden without it. */
  handleShare?: () => void;
}

/** The bar below an item, with buttons to write a comment, open the comments, add to favourites, like and share. */
export const BottomCommentContainer = ({
  isLiked,
  isFavorite,
  commentTotalCount = 0,
  showContentInput,
  goToComents,
  appraise,
  handleFavorite,
  handleShare,
}: BottomCommentContainerProps) => (
  <WriteBar invitation="寫評論..." onPress={showContentInput}>
    <View role="toolbar" style={styles.buttons}>
      <BarButton name={`查看評論 ${cappedCount(commentTotalCount)}`} icon="chat" onPress={goToComents}>
        {commentTotalCount > 0 && <Text style={styles.badge}>{cappedCount(commentTotalCount)}</Text>}
      </BarButton>
      {handleFavorite && (
        <BarButton name="收藏" icon={isFavorite ? 'star-filled' : 'star'} isOn={isFavorite} onPress={handleFavorite} />
      )}
      <BarButton name="點贊" icon={isLiked ? 'thumb-up-filled' : 'thumb-up'} isOn={isLiked} onPress={appraise} />
      {handleShare && <BarButton name="分享" icon="share" onPress={handleShare} />}
    </View>
  </WriteBar>
);

interface BarButtonProps {
  name: string;
  icon: IconName;
  /** Whether the button is active, so that a press undoes its action. */
  isOn?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

const BarButton = ({ name, icon, isOn, onPress, children }: BarButtonProps) => (
  <PressView accessibilityLabel={isOn ? `取消${name}` : name} style={styles.button} onPress={onPress}>
    <Icon name={icon} size={scalePx(48)} color={isOn ? themeMap.$Primary : themeMap.$BlackM} />
    {children}
  </PressView>
);

const styles = scaleStyle({
  buttons: { flexDirection: 'row', marginLeft: 14, marginRight: -8 },
  button: { padding: 22 },
  badge: {
    position: 'absolute',
    top: 10,
    left: 50,
    minWidth: 28,
    paddingHorizontal: 8,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 18,
    lineHeight: 28,
    textAlign: 'center',
    color: '$White',
    backgroundColor: '$Primary',
  },
});
