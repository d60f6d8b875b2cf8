import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Button, Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

export function StartButton({ isStarting, onPress }: { isStarting: boolean; onPress: () => void }) {
  return (
    <View style={styles.start}>
      <Button
        isGradient
        noEarlyPress
        title="開始直播"
        loading={isStarting}
        style={styles.startButton}
        onPress={onPress}
      />
    </View>
  );
}

interface BottomBarProps {
  /** Number of likes; undefined until loaded. */
  likeNum: number | undefined;
  onChat: () => void;
  onShare: () => void;
  onBeauty: () => void;
  children: ReactNode;
}

export function BottomBar({ likeNum, onChat, onShare, onBeauty, children }: BottomBarProps) {
  return (
    <View style={styles.bar}>
      {children}
      <BarItem icon="chat" label="對話" onPress={onChat} />
      <BarItem icon="share" label="分享" onPress={onShare} />
      <BarItem icon="star" label="美顏" onPress={onBeauty} />
      <BarItem icon="heart" label={likeNum === undefined ? '贊數' : `${likeNum}贊`} />
    </View>
  );
}

function BarItem({ icon, label, onPress }: { icon: IconName; label: string; onPress?: () => void }) {
  return (
    <PressView disable={!onPress} style={styles.item} onPress={onPress}>
      <Icon name={icon} size={scalePx(48)} color={themeMap.$White} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </PressView>
  );
}

const styles = scaleStyle({
  start: { alignSelf: 'center', marginBottom: 50 },
  startButton: { width: 560, borderRadius: 44 },
  bar: {
    height: 116,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginHorizontal: 24,
    marginBottom: 20,
    borderRadius: 58,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  item: { minWidth: 100, alignItems: 'center', gap: 4 },
  label: { fontSize: 22, color: '$White' },
});
