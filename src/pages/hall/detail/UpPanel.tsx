import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Modal, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';
import { SectionTitle } from './headings';

interface UpPanelProps {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A panel that fills its parent. */
export function UpPanel({ title, isVisible, onClose, children }: UpPanelProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal
      accessibilityLabel={title}
      isVisible={isVisible}
      avoidKeyboard={false}
      leavesTouches
      backdropOpacity={0}
      style={styles.panel}
      // Not `onClose`: the second click of a mouse's double click would hit the backdrop and close the panel again.
      onBackButtonPress={onClose}
    >
      <View style={styles.head}>
        <SectionTitle>{title}</SectionTitle>
        <PressView accessibilityLabel="關閉" style={styles.close} onPress={onClose}>
          <Icon name="close" size={moderateScale(20)} color={themeMap.$BlackL} />
        </PressView>
      </View>
      <View style={[styles.body, { paddingBottom: bottom || moderateScale(20) }]}>{children}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#ECECEC', backgroundColor: '#fff' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: moderateScale(10) },
  close: { padding: moderateScale(12) },
  body: { flex: 1 },
});
