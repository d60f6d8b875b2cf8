import { StyleSheet, Text, View } from 'react-native';
import { PressView, SubmitButton } from '#/components';
import { scaleStyle } from '#/theme';
import { CheckMark } from './HistoryItem';

interface FooterProps {
  isAllSelected: boolean;
  canDelete: boolean;
  onSelectAll: () => void;
  onDelete: () => void;
}

export const Footer = ({ isAllSelected, canDelete, onSelectAll, onDelete }: FooterProps) => (
  <View style={styles.footer}>
    <PressView bounce={false} hitSlop={12} style={styles.all} onPress={onSelectAll}>
      <CheckMark isOn={isAllSelected} />
      <Text style={styles.label}>{isAllSelected ? '取消全選' : '全選'}</Text>
    </PressView>
    <SubmitButton
      isPure
      text="刪除"
      disable={!canDelete}
      buttonStyle={styles.button}
      textStyle={styles.buttonText}
      onPress={onDelete}
    />
  </View>
);

const styles = scaleStyle({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 28,
    paddingVertical: 18,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$Divider',
  },
  all: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 30, color: '$BlackS' },
  button: { width: 280, height: 68 },
  buttonText: { fontSize: 30 },
});
