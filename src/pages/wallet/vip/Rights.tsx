import { Text, View } from 'react-native';
import { Icon } from '#/components';
import { cellWidth, scalePx, scaleStyle } from '#/theme';
import { rights } from './icons';

/** The benefits of a membership, in a grid with four columns. */
export const Rights = () => (
  <View style={styles.rights}>
    {rights.map(({ label, icon }) => (
      <View key={label} style={styles.right}>
        <View style={styles.disc}>
          <Icon name={icon} size={scalePx(52)} color="#8A5A1C" />
        </View>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </View>
    ))}
  </View>
);

const styles = scaleStyle({
  rights: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 32, marginHorizontal: -scalePx(28) },
  right: { width: `${cellWidth(4, 100)}%`, alignItems: 'center', gap: 14 },
  disc: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 46,
    backgroundColor: '#FDEFD5',
  },
  label: { fontSize: 24, color: '$BlackM' },
});
