import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { lightHaptic } from '#/platform/device/haptics';
import { DragArea, type Point } from '#/platform/views/DragArea';
import { moderateScale, themeMap } from '#/theme';
import { useSize } from '#/utils/hooks/useSize';
import { alphabet } from '#/utils/text/pinyin';

const MAX_LETTER_HEIGHT = moderateScale(20);

interface LetterBarProps {
  /** Shows the touched letter in a smaller circle. */
  hasSmallTip?: boolean;
  /** Called for each letter that the finger touches while it moves along the bar. */
  onTouch: (letter: string) => void;
}

/** The alphabet at the right edge of a list; the touched letter is shown large in the middle of the list. */
export function LetterBar({ hasSmallTip, onTouch }: LetterBarProps) {
  const [touched, setTouched] = useState<string>();
  const [space, measure] = useSize();
  // On small phones the letters move closer together, so that all can be reached.
  const letterHeight = Math.min(MAX_LETTER_HEIGHT, (space?.height ?? Infinity) / alphabet.length);

  function handleTouch({ y }: Point) {
    const letter = alphabet[Math.floor(y / letterHeight)];
    if (!letter || letter === touched) return;
    setTouched(letter);
    onTouch(letter);
    lightHaptic();
  }

  return (
    <>
      <View pointerEvents="box-none" style={styles.edge} onLayout={measure}>
        <DragArea
          accessibilityLabel="字母索引"
          onDown={handleTouch}
          onMove={handleTouch}
          onEnd={() => setTouched(undefined)}
          style={styles.bar}
        >
          {alphabet.map((letter) => (
            <Text
              key={letter}
              allowFontScaling={false}
              style={[
                styles.letter,
                { height: letterHeight, lineHeight: letterHeight },
                letter === touched && styles.touched,
              ]}
            >
              {letter}
            </Text>
          ))}
        </DragArea>
      </View>
      {touched && (
        <View pointerEvents="none" style={styles.middle}>
          <View style={[styles.tip, hasSmallTip && styles.smallTip]}>
            <Text style={[styles.tipText, hasSmallTip && styles.smallTipText]}>{touched}</Text>
          </View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center' },
  bar: { width: moderateScale(30) },
  letter: { fontSize: moderateScale(11), textAlign: 'center', color: '#333333' },
  touched: { fontWeight: '700', color: themeMap.$Primary },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  tip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: moderateScale(72),
    height: moderateScale(72),
    borderRadius: moderateScale(36),
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  smallTip: { width: moderateScale(50), height: moderateScale(50), borderRadius: moderateScale(25) },
  tipText: { fontSize: moderateScale(34), fontWeight: '500', color: themeMap.$White },
  smallTipText: { fontSize: moderateScale(24) },
});
