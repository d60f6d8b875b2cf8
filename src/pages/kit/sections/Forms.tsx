import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import {
  CheckBox,
  FieldBox,
  FormCard,
  FormItem,
  GradientButton,
  SubmitButton,
  TextInput,
  type TextInputHandle,
  VerifyModal,
  type VerifyModalHandle,
} from '#/components';
import { scaleStyle } from '#/theme';
import { Example, Tries } from '../components/Example';

const kinds = ['娛樂直播', '電商直播'];

export default function Forms() {
  const [kind, setKind] = useState(kinds[0]);
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <>
      <TextInputs />
      <Example title="FormItem, CheckBox">
        <FormItem label="直播標題">
          <TextInput placeholder="請輸入標題" maxLength={20} style={styles.text} />
        </FormItem>
        <FormItem label="直播類型" bottomLine={false}>
          <View style={styles.row}>
            {kinds.map((label) => (
              <CheckBox key={label} label={label} checked={label === kind} onPress={() => setKind(label)} />
            ))}
          </View>
        </FormItem>
        <CheckBox label="我已閱讀並同意用戶協議" checked={hasAgreed} onPress={() => setHasAgreed(!hasAgreed)} />
      </Example>
      <Amount />
      <Example title="GradientButton, SubmitButton">
        <View style={styles.buttons}>
          <GradientButton title="確認" style={styles.wide} />
          <GradientButton title="提現" loading style={styles.wide} />
          <GradientButton title="提現" disable style={styles.wide} />
          <GradientButton title="返回首頁" type="Outline" />
        </View>
        <SubmitButton />
        <SubmitButton text="請先填寫" disable />
      </Example>
      <Verification />
    </>
  );
}

function TextInputs() {
  const field = useRef<TextInputHandle>(null);
  const [answer, setAnswer] = useState<string>();
  return (
    <Example title="TextInput" answer={answer}>
      <TextInput ref={field} defaultValue="我的標題" style={styles.input} onChangeText={setAnswer} />
      <Tries
        tries={{
          value: () => setAnswer(`"${field.current?.value}"`),
          clear: () => field.current?.clear(),
          setValue: () => field.current?.setValue('新的標題'),
          focus: () => field.current?.focus(),
        }}
      />
    </Example>
  );
}

function Amount() {
  const [amount, setAmount] = useState('200');
  return (
    <Example isWide title="FormCard, FieldBox">
      <FormCard title="兌換數量">
        <FieldBox onClear={amount ? () => setAmount('') : undefined}>
          <TextInput value={amount} placeholder="請輸入積分" style={styles.field} onChangeText={setAmount} />
          <Text style={styles.text}>積分</Text>
        </FieldBox>
      </FormCard>
    </Example>
  );
}

function Verification() {
  const modal = useRef<VerifyModalHandle>(null);
  const [times, setTimes] = useState(0);
  return (
    <Example isWide title="VerifyModal" answer={`${times} times verified`}>
      <View style={styles.screen}>
        <Tries tries={{ handleVisible: () => modal.current?.handleVisible(true) }} />
        <VerifyModal ref={modal} onVerify={() => setTimes(times + 1)} />
      </View>
    </Example>
  );
}

const styles = scaleStyle({
  text: { fontSize: 28 },
  input: { height: 72, marginBottom: 20, fontSize: 28 },
  field: { flex: 1, height: 88, fontSize: 28 },
  row: { flexDirection: 'row', gap: 30 },
  buttons: { alignItems: 'center', gap: 20 },
  wide: { width: 640 },
  // `VerifyModal` fills its parent, which in the app is a whole screen.
  screen: { height: 560, paddingHorizontal: 44 },
});
