import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { scaleStyle } from '#/theme';

export function AnchorId({ id }: { id: number | undefined }) {
  const handleCopyId = () => id && copyWithToast(String(id), '復制成功');
  return (
    <View style={styles.row}>
      <Text style={styles.id}>主播ID: {id}</Text>
      <Button
        type="Outline"
        title="復制"
        hitSlop={12}
        style={styles.button}
        textStyle={styles.label}
        onPress={handleCopyId}
      />
    </View>
  );
}

const GREY = '#b3b3b3';

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  id: { fontSize: 28, color: '$BlackS' },
  button: {
    width: 82,
    height: 40,
    paddingHorizontal: 0,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 18,
    borderColor: GREY,
  },
  label: { fontSize: 20, color: GREY },
});
