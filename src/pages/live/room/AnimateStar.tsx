import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { AnimHeart } from '#/features/player';
import { scalePx, scaleStyle, windowHeight, windowWidth } from '#/theme';
import { useDebounce, useUpdateEffect } from '#/utils/hooks/hooks';
import giftStar from '../assets/giftStar.svg';
import shopStar from '../assets/shopStar.svg';

/** Milliseconds after the last tap until the likes are sent. */
const QUIET_TIME = 300;

const HEART_PLACE = { x: -windowWidth / 5, y: -windowHeight / 2.5 };

interface AnimateStarProps {
  /** The room's like count, once it is known. The viewer's own taps are added until a new count arrives. */
  starNum?: number;
  disable?: boolean;
  isGiftLive?: boolean;
  /** Called with the number of likes after a series of taps. */
  onStarPlusThrottle?: (taps: number) => void;
}

/** The like button: shows a heart for every tap and sends a series of taps as one message. */
export function AnimateStar({ starNum, disable, isGiftLive, onStarPlusThrottle }: AnimateStarProps) {
  const [taps, setTaps] = useState(0);
  /** The latest like count, and the number of taps before it. */
  const [lastCount, setLastCount] = useState({ starNum, taps });
  if (lastCount.starNum !== starNum) setLastCount({ starNum, taps });
  const tapsSinceCount = taps - lastCount.taps;
  const [hearts, setHearts] = useState<number[]>([]);

  const sentTaps = useRef(0);
  const settledTaps = useDebounce(taps, QUIET_TIME);
  useUpdateEffect(() => {
    onStarPlusThrottle?.(settledTaps - sentTaps.current);
    sentTaps.current = settledTaps;
  }, [settledTaps]);

  function tap() {
    setTaps((count) => count + 1);
    // Not `taps` as the key: two quick taps may come before the next render.
    setHearts((all) => [...all, (all.at(-1) ?? 0) + 1]);
  }

  return (
    <View>
      {hearts.map((key) => (
        <AnimHeart key={key} {...HEART_PLACE} onEnd={() => setHearts((all) => all.filter((one) => one !== key))} />
      ))}
      <PressView accessibilityLabel="點贊" debounceTime={0} disable={disable} onPress={tap}>
        <Image src={isGiftLive ? giftStar : shopStar} style={isGiftLive ? styles.giftStar : styles.shopStar} />
      </PressView>
      {starNum !== undefined && (
        <View pointerEvents="none" style={styles.bubble}>
          <View style={styles.centred}>
            <Text style={styles.count}>{starNum + tapsSinceCount}</Text>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = scaleStyle({
  shopStar: { width: 65, height: 65 },
  giftStar: { width: 68, height: 68 },
  // A long like count grows to the left, because the button is at the right edge of the screen.
  bubble: {
    position: 'absolute',
    bottom: '100%',
    right: -scalePx(18),
    width: 200,
    marginBottom: 10,
    alignItems: 'flex-end',
  },
  centred: { minWidth: 102, alignItems: 'center' },
  count: {
    paddingHorizontal: 15,
    overflow: 'hidden',
    borderRadius: 15,
    fontSize: 22,
    lineHeight: 30,
    color: '$White',
    backgroundColor: '$Primary',
  },
});
