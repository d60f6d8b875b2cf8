import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Empty, Sheet } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { moderateScale, themeMap, verticalScale, windowHeight } from '#/theme';
import type { CreatorAccount } from '../getAccount';
import { countsOf } from './facts';

interface ModalShowMoreProps {
  visible: boolean;
  account: CreatorAccount;
  onCancel: () => void;
}

/** The sheet with the creator's counts and full introduction. */
export function ModalShowMore({ visible, account, onCancel }: ModalShowMoreProps) {
  const counts = countsOf(account);
  return (
    <Sheet
      coverScreen
      isVisible={visible}
      backdropOpacity={0.35}
      accessibilityLabel="創作者資料"
      style={styles.sheet}
      onClose={onCancel}
    >
      <View style={styles.counts}>
        {(['頭條', '獲贊', '關註', '粉絲'] as const).map((label) => (
          <FittingText key={label} style={styles.cell}>
            {`${label} `}
            <Text style={styles.value}>{counts[label]}</Text>
          </FittingText>
        ))}
      </View>
      {account.Detail ? (
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
          <Text style={styles.detail}>
            <Text style={styles.label}>簡介：</Text>
            {account.Detail}
          </Text>
        </ScrollView>
      ) : (
        <Empty text="這個人很懶，暫沒留下簡介" />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    height: windowHeight - verticalScale(195),
    borderTopLeftRadius: moderateScale(8),
    borderTopRightRadius: moderateScale(8),
  },
  counts: {
    height: verticalScale(44),
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#E8E8E8',
  },
  cell: { flex: 1, textAlign: 'center', fontSize: moderateScale(13), color: '#999' },
  value: { color: themeMap.$BlackS },
  body: { padding: moderateScale(15) },
  detail: { fontSize: moderateScale(14), lineHeight: moderateScale(20), color: themeMap.$BlackS },
  label: { color: '#999' },
});
