import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, Toast } from '#/components';
import { scaleStyle } from '#/theme';

const MAX_PRODUCTS = 50;

export function PickerBar({ count, onConfirm }: { count: number; onConfirm: () => void }) {
  const { bottom } = useSafeAreaInsets();

  function confirm() {
    if (count === 0) Toast.showWarn('請選擇商品');
    else if (count > MAX_PRODUCTS) Toast.showWarn(`選擇商品超出${MAX_PRODUCTS}件`);
    else onConfirm();
  }

  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <View style={styles.row}>
        <Text style={[styles.text, !count && styles.hint]}>
          {count ? `已选择${count}件商品` : `最多可選${MAX_PRODUCTS}件商品`}
        </Text>
        <Button
          title={count ? `确认(${count})` : '確認'}
          style={[styles.button, !count && styles.idle]}
          textStyle={styles.text}
          onPress={confirm}
        />
      </View>
    </View>
  );
}

const styles = scaleStyle({
  bar: { backgroundColor: '$BlackS' },
  row: {
    height: 98,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 30,
  },
  text: { fontSize: 28, color: '$White' },
  hint: { color: '#F3290B' },
  button: { minWidth: 180, height: 66, borderRadius: 33 },
  idle: { opacity: 0.6 },
});
