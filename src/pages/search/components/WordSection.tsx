import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon, PressView } from '#/components';
import { cellWidth, moderateScale, scalePx, themeMap } from '#/theme';

interface WordSectionProps {
  title: string;
  /** Buttons at the end of the title's row. */
  controls?: ReactNode;
  /** Repeated words are shown once. */
  words: readonly string[];
  /** Shown when there are no words. */
  empty?: ReactNode;
  onPick: (word: string) => void;
  /** Adds a delete button to each word. */
  onDelete?: (word: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A titled list of search terms in two columns. */
export const WordSection = ({ title, controls, words, empty, onPick, onDelete, style }: WordSectionProps) => (
  <View role="region" aria-label={title} style={[styles.section, style]}>
    <View style={styles.header}>
      <Text style={styles.title}>{title}</Text>
      {controls}
    </View>
    {words.length === 0 && empty}
    <View style={styles.words}>
      {[...new Set(words)].map((word, index) => (
        <View key={word} style={styles.cell}>
          {index % 2 === 1 && <View style={styles.divider} />}
          <PressView bounce={false} style={styles.word} onPress={() => onPick(word)}>
            <Text numberOfLines={1} style={styles.text}>
              {word}
            </Text>
          </PressView>
          {onDelete && (
            <PressView accessibilityLabel={`刪除 ${word}`} style={styles.remove} onPress={() => onDelete(word)}>
              <Icon name="close" size={moderateScale(14)} color={themeMap.$BlackL} />
            </PressView>
          )}
        </View>
      ))}
    </View>
  </View>
);

export const TrashButton = ({ onPress }: { onPress: () => void }) => (
  <PressView accessibilityLabel="刪除歷史記錄" hitSlop={12} onPress={onPress}>
    <Icon name="delete" size={moderateScale(17)} color={themeMap.$BlackL} />
  </PressView>
);

const SIDE = scalePx(30);

const styles = StyleSheet.create({
  section: { marginTop: scalePx(30) },
  header: {
    height: moderateScale(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(20),
    marginHorizontal: SIDE,
  },
  title: { flex: 1, fontSize: moderateScale(12), color: themeMap.$BlackL },
  words: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${cellWidth(2, 100)}%`, flexDirection: 'row', alignItems: 'center' },
  divider: { width: scalePx(2), height: scalePx(24), backgroundColor: themeMap.$Divider },
  word: { flex: 1, paddingHorizontal: SIDE, paddingVertical: scalePx(18) },
  text: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  remove: { alignSelf: 'stretch', justifyContent: 'center', marginLeft: -SIDE, paddingHorizontal: SIDE },
});
