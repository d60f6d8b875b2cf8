import { StyleSheet, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { Receiver } from '#/platform/vendors/casting';
import { scaleStyle, themeMap } from '#/theme';
import television from '../assets/television.svg';
import { Wave } from '../components/Wave';

interface ReceiversProps {
  /** The televisions found; undefined during the search. */
  receivers: Receiver[] | undefined;
  castingIndex: number | undefined;
  onCast: (index: number) => void;
}

export function Receivers({ receivers, castingIndex, onCast }: ReceiversProps) {
  if (!receivers?.length) {
    return (
      <View style={styles.notice}>
        {!receivers && <Wave bars={5} size={24} color={themeMap.$Primary} />}
        <Text style={styles.grey}>{receivers ? '暫無可投屏設備' : '設備搜索中...'}</Text>
      </View>
    );
  }
  return receivers.map(({ name }, index) => (
    <View key={index} style={styles.row}>
      <Image src={television} style={styles.icon} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {index === castingIndex ? (
        <Text style={styles.grey}>投屏中</Text>
      ) : (
        <PressView accessibilityLabel={`投屏到${name}`} style={styles.button} onPress={() => onCast(index)}>
          <Text style={styles.buttonText}>投屏</Text>
        </PressView>
      )}
    </View>
  ));
}

const styles = scaleStyle({
  notice: { height: 200, alignItems: 'center', justifyContent: 'center', gap: 20 },
  grey: { fontSize: 28, color: '$BlackL' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    height: 100,
    marginHorizontal: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  icon: { width: 44, height: 44 },
  name: { flex: 1, fontSize: 30, color: '$BlackS' },
  button: {
    height: 56,
    justifyContent: 'center',
    paddingHorizontal: 32,
    borderRadius: 28,
    backgroundColor: '$Primary',
  },
  buttonText: { fontSize: 26, color: '$White' },
});
