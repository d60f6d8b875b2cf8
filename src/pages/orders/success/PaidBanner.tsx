/*
 * Shows the payment success message with two ways on: to the order list or to the home screen. It
 * takes no props and gets navigation from the hook.
 */
import { Text, View } from 'react-native';
import { Button, Icon } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { orderIcons } from '../order/icons';

/**
 * The order list replaces the current screen, so going back from it does not return to the success
 * message. The home button uses `navigate` instead.
 */
export function PaidBanner() {
  const navigation = useStackNavigation();
  return (
    <View style={styles.banner}>
      <View style={styles.row}>
        <Icon name={orderIcons.done} size={scalePx(56)} color={themeMap.$White} />
        <Text style={styles.text}>恭喜妳支付成功</Text>
      </View>
      <View style={styles.row}>
        <Button
          type="Outline"
          title="查看訂單"
          style={[styles.button, styles.outlined]}
          textStyle={styles.label}
          onPress={() => navigation.replace('userOrder', { initialPage: 0 })}
        />
        <Button
          title="返回首頁"
          style={[styles.button, styles.black]}
          textStyle={styles.label}
          onPress={() => navigation.navigate('home')}
        />
      </View>
    </View>
  );
}

/**
 * The button radius of 36 is half its height of 72, which gives fully round ends; change both
 * together. The icon size is a prop outside this sheet, so it is scaled by hand with `scalePx`.
 */
const styles = scaleStyle({
  banner: { alignItems: 'center', gap: 44, paddingVertical: 56, backgroundColor: '$Primary' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  text: { fontSize: 40, fontWeight: '$Medium', color: '$White' },
  button: { width: 220, height: 72, borderRadius: 36, paddingHorizontal: 0 },
  outlined: { borderColor: '$White' },
  black: { backgroundColor: '#000000' },
  label: { fontSize: 28, color: '$White' },
});
