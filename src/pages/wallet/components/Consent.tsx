import { Text, View } from 'react-native';
import { CheckBox, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useStackNavigation } from '#/navigation';
import { dialogColors, scaleStyle } from '#/theme';

interface ConsentProps {
  isGiven: boolean;
  onToggle: () => void;
  label?: string;
  /** The link's text; pressing it opens the terms and conditions. */
  link: string;
  /** The title of the screen that shows the terms. */
  title: string;
}

export function Consent({ isGiven, onToggle, label = '', link, title }: ConsentProps) {
  const navigation = useStackNavigation();
  return (
    <View style={styles.row}>
      <CheckBox checked={isGiven} accessibilityLabel={label + link} label={label} onPress={onToggle} />
      <PressView
        accessibilityRole="link"
        bounce={false}
        // Not to the left, where the checkbox is.
        hitSlop={{ top: 12, bottom: 12, right: 12 }}
        onPress={() => navigation.push('WebViewScreen', { source: { uri: buildConfig.TERMS_SERVICE }, title })}
      >
        <Text style={styles.link}>{link}</Text>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
  link: { fontSize: 28, color: dialogColors.themeBlueColor },
});
