import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/theme';
import { i18n, type TextKey } from '#/utils/i18n';
import { barText } from '../page/barText';
import { PressView } from '../pressables/PressView';

interface TabContainerProps {
  pageList: readonly { text: TextKey }[];
  selectPageIndex?: number;
  /** Called with the tapped tab, even if it is already active. */
  selectPage: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of left-aligned tabs, each a quarter of the screen wide. */
export const TabContainer = ({ pageList, selectPageIndex = 0, selectPage, style }: TabContainerProps) => (
  <View style={[styles.strip, style]}>
    <ScrollView horizontal role="tablist" showsHorizontalScrollIndicator={false}>
      {pageList.map(({ text }, index) => {
        const isSelected = index === selectPageIndex;
        return (
          <PressView
            key={text}
            bounce={false}
            accessibilityRole="tab"
            aria-selected={isSelected}
            style={styles.tab}
            onPress={() => selectPage(index)}
          >
            <Text {...barText} style={[styles.label, isSelected && styles.selected]}>
              {i18n(text)}
            </Text>
            {isSelected && <View style={styles.underline} />}
          </PressView>
        );
      })}
    </ScrollView>
  </View>
);

const styles = scaleStyle({
  strip: { height: 76, borderBottomWidth: 1, borderBottomColor: '$Divider' },
  tab: { width: 750 / 4, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 32, color: '$BlackL' },
  selected: { color: '$Primary' },
  underline: { position: 'absolute', bottom: 0, width: 75, height: 6, backgroundColor: '$Primary' },
});
