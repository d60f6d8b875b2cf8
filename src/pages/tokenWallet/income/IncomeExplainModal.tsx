import { type Ref, useImperativeHandle, useState } from 'react';
import { Text, View } from 'react-native';
import { Button, Modal } from '#/components';
import { scaleStyle } from '#/theme';

export interface IncomeExplainModalHandle {
  handleVisible(isVisible: boolean): void;
}

const EXPLANATION = [
  '1.積分每晚會自動兌換成Orlvane，匯率受每日廣告收益影響，會有浮動。',
  '2.若積分沒有及時到賬，別擔心，可能會有延遲。',
].join('\n\n');

/** Explains how points are converted into coins. */
export function IncomeExplainModal({ ref }: { ref: Ref<IncomeExplainModalHandle> }) {
  const [isVisible, handleVisible] = useState(false);
  useImperativeHandle(ref, () => ({ handleVisible }));
  const hide = () => handleVisible(false);
  return (
    <Modal isVisible={isVisible} accessibilityLabel="收益說明" onClose={hide} onModalHide={hide}>
      <View style={styles.box}>
        <Text style={styles.title}>收益說明</Text>
        <Text style={styles.text}>{EXPLANATION}</Text>
        <Button title="我知道了" style={styles.button} onPress={hide} />
      </View>
    </Modal>
  );
}

const styles = scaleStyle({
  box: { width: 600, alignSelf: 'center', padding: 40, borderRadius: 20, backgroundColor: '$White' },
  title: { fontSize: 32, fontWeight: 'bold', textAlign: 'center', color: '$BlackS' },
  text: { marginVertical: 32, fontSize: 28, lineHeight: 42, color: '$BlackM' },
  button: { height: 80, borderRadius: 40 },
});
