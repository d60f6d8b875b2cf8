import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { lightHaptic } from '#/platform/device/haptics';
import { alphabet } from '#/utils/text/pinyin';
import { moderateScale, themeMap } from '#/theme';

const letterHeight = moderateScale(20);

interface LetterBarProps {
  /** Called for each letter that the finger reaches. */
  onTouch: (letter: string) => void;
}

/** The alphabet at the right edge of a list, and the letter under the finger in the middle of it. */
export function LetterBar({ onTouch }: LetterBarProps) {
  const [touched, setTouched] = useState<string>();

  function handleTouch({ nativeEvent }: GestureResponderEvent) {
    const letter = alphabet[Math.floor(nativeEvent.locationY / letterHeight)];
    if (!letter || letter === touched) return;
    setTouched(letter);
    onTouch(letter);
    lightHaptic();
  }
  const release = () => setTouched(undefined);

  return (
    <>
      <View pointerEvents="box-none" style={styles.edge}>
        <View
          accessibilityLabel="字母索引"
          onStartShouldSetResponder={() => true}
          onMoveShouldSetResponder={() => true}
          onResponderGrant={handleTouch}
          onResponderMove={handleTouch}
          onResponderRelease={release}
          onResponderTerminate={release}
          style={styles.bar}
        >
          {alphabet.map((letter) => (
            <Text key={letter} pointerEvents="none" style={[styles.letter, letter === touched && styles.touched]}>
              {letter}
            </Text>
          ))}
        </View>
      </View>
      {touched && (
        <View pointerEvents="none" style={styles.middle}>
          <View style={styles.tip}>
            <Text style={styles.tipText}>{touched}</Text>
          </View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center' },
  bar: { width: moderateScale(30), userSelect: 'none' },
  letter: {
    height: letterHeight,
    fontSize: moderateScale(11),
    lineHeight: letterHeight,
    textAlign: 'center',
    color: '#333333',
  },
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
  tipText: { fontSize: moderateScale(34), fontWeight: '500', color: themeMap.$White },
});
