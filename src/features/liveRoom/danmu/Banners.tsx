import { useEffect, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { Avatar, Image } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { useThrottledState } from '../useThrottledState';
import type { GiftLine } from './lines';

const BANNER_DURATION = 2000;

/** The content of a banner: each record is shown for two seconds, unless a new one replaces it. */
export function useBanner<Content>() {
  const [content, update] = useThrottledState<Content | undefined>(undefined);
  useEffect(() => {
    if (!content) return;
    // `content` is throttled, so a newer record may be waiting, which must stay.
    const timer = setTimeout(() => update((newest) => (newest === content ? undefined : newest)), BANNER_DURATION);
    return () => clearTimeout(timer);
  }, [content, update]);
  return [content, (next: Content) => update(() => next)] as const;
}

/** Banners for viewers who enter and for gifts. Only the first one in a room slides in, so `arrival` is never reset. */
export function Banners({ viewerName, gift }: { viewerName?: string; gift?: GiftLine }) {
  const [arrival] = useState(() => new Animated.Value(0));
  const isShown = !!viewerName || !!gift;
  useEffect(() => {
    if (isShown) Animated.timing(arrival, { toValue: 1, duration: 300, useNativeDriver: hasNativeDriver }).start();
  }, [arrival, isShown]);
  const translateX = arrival.interpolate({ inputRange: [0, 1], outputRange: [-100, 0] });

  return (
    <Animated.View pointerEvents="none" style={{ opacity: arrival, transform: [{ translateX }] }}>
      {gift && <GiftBanner {...gift} />}
      {!!viewerName && (
        <View style={[styles.banner, styles.entry]}>
          <Text numberOfLines={1} style={styles.name}>{`${viewerName} 來了`}</Text>
        </View>
      )}
    </Animated.View>
  );
}

function GiftBanner({ name, avatarUrl, giftName, giftIcon, giftNum }: GiftLine) {
  return (
    <View role="status" style={[styles.banner, styles.gift]}>
      <Avatar src={avatarUrl} size={scalePx(76)} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.giftName}>{`送出${giftName}`}</Text>
      </View>
      <Image src={giftIcon} backgroundColor="transparent" resizeMode="contain" style={styles.icon} />
      <FittingText style={styles.count}>{`x${giftNum}`}</FittingText>
    </View>
  );
}

const styles = scaleStyle({
  banner: { position: 'absolute', left: 0, maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  entry: {
    top: -scalePx(70),
    height: 50,
    paddingHorizontal: 20,
    borderRadius: 25,
    backgroundColor: `${themeMap.$Primary}CC`,
  },
  gift: {
    top: -scalePx(200),
    height: 92,
    gap: 12,
    paddingLeft: 8,
    paddingRight: 28,
    borderRadius: 46,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  words: { flexShrink: 1 },
  name: { fontSize: 26, color: '$White' },
  giftName: { fontSize: 22, color: '$Yellow' },
  icon: { width: 72, height: 72 },
  count: { maxWidth: 170, fontSize: 48, fontWeight: 'bold', fontStyle: 'italic', color: '$Yellow' },
});
