import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { OrlvaneWithdrawal } from '#/net/contract/wallet';
import { MiddleEllipsisText } from '#/platform/views/MiddleEllipsisText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { formatDate } from '#/utils/time/dates';
import { inOrlvane } from './orlvane';

const STATUS_LABELS: Partial<Record<number, string>> = {
  1: '待審核',
  2: '審核成功待轉賬',
  3: '審核失敗',
  4: '已轉賬',
};
const getStatusLabel = (status: number) => STATUS_LABELS[status] ?? '';

const timeText = (time: number) => (time > 0 && formatDate(time)) || '-';

export function WithdrawalItem({ withdrawal }: { withdrawal: OrlvaneWithdrawal }) {
  const { Address, Amount, Status, CreateAt, TransferAt } = withdrawal;
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <PressView bounce={false} hitSlop={8} style={styles.target} onPress={() => copyWithToast(Address, '復制成功')}>
          <Text style={styles.title}>Orlvane提现</Text>
          <MiddleEllipsisText style={styles.address}>{`(${Address})`}</MiddleEllipsisText>
          {/* The wrapper keeps the icon from shrinking beside a long text in browsers. */}
          <View>
            <Icon name="copy" size={scalePx(28)} color={themeMap.$BlackL} />
          </View>
        </PressView>
        <Text style={styles.status}>{getStatusLabel(Status)}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.times}>{`申请时间: ${timeText(CreateAt)}\n到账时间: ${timeText(TransferAt)}`}</Text>
        <Text style={styles.amount}>-{inOrlvane(Amount)}</Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  row: { gap: 16, marginHorizontal: 28, paddingVertical: 26 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  target: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 0, fontSize: 28, color: '$BlackS' },
  address: { flexShrink: 1, fontSize: 24, color: '$BlackL' },
  status: { flexShrink: 0, fontSize: 24, color: '$BlackM' },
  times: { fontSize: 22, lineHeight: 34, color: '$BlackL' },
  amount: { flexShrink: 1, fontSize: 30, fontWeight: '500', color: '#1987D3' },
});
