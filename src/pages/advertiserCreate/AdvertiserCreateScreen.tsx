import { useRef } from 'react';
import { PageView, RequiredField, SubmitButton, type TextInputHandle, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { postCreateAdvertiser } from '#/net/endpoints/support';
import { useKeyboardShown } from '#/platform/device/keyboard';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

interface FormField {
  /** The field's name in the request. */
  name: string;
  label: string;
  /** The placeholder and the warning for an empty field; made from the label by default. */
  prompt?: string;
  /** Two half-width fields share a row. */
  isHalf?: boolean;
  multiline?: boolean;
  keyboardType?: 'phone-pad' | 'email-address';
}

const company: FormField = { name: 'Name', label: '公司名稱' };

/** The service takes these fields as one JSON string, in this order. */
const details: FormField[] = [
  { name: 'cooperate', label: '合作形式' },
  { name: 'contact', label: '聯系人', prompt: '請輸入公司聯系人', isHalf: true },
  { name: 'position', label: '職位', isHalf: true },
  { name: 'phone', label: '電話', isHalf: true, keyboardType: 'phone-pad' },
  { name: 'email', label: '電子郵箱', isHalf: true, keyboardType: 'email-address' },
  { name: 'city', label: '辦公所在城市' },
  { name: 'product', label: '主營產品' },
  { name: 'brand', label: '品牌介紹', multiline: true },
];

const fields = [company, ...details];

const promptOf = ({ label, prompt }: FormField) => prompt ?? `請輸入${label}`;

export default function AdvertiserCreateScreen() {
  const navigation = useStackNavigation();
  const inputs = useRef(new Map<string, TextInputHandle | null>());
  const valueOf = ({ name }: FormField) => inputs.current.get(name)?.value ?? '';

  const isKeyboardShown = useKeyboardShown();
  const handleInputsBlur = () => inputs.current.forEach((input) => input?.blur());
  // On Android, a field keeps the focus when the back key hides the keyboard.
  useUpdateEffect(() => {
    if (!isKeyboardShown) handleInputsBlur();
  }, [isKeyboardShown]);

  async function handleSubmit() {
    const missing = fields.find((field) => !valueOf(field));
    if (missing) return Toast.showWarn(promptOf(missing));
    const Extra = JSON.stringify(Object.fromEntries(details.map((field) => [field.name, valueOf(field)])));
    const request = () => postCreateAdvertiser({ body: { Name: valueOf(company), Extra } });
    if (!(await Toast.showLoadingWhile(() => attempt(request, '提交失敗，請稍後再試')))) return;
    Toast.showSuccess('提交成功');
    navigation.goBack();
  }

  return (
    <PageView isWhite>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.fields}
      >
        {fields.map((field) => (
          <RequiredField
            key={field.name}
            ref={(input) => void inputs.current.set(field.name, input)}
            label={field.label}
            placeholder={promptOf(field)}
            multiline={field.multiline}
            keyboardType={field.keyboardType}
            returnKeyType={field.multiline ? undefined : 'done'}
            style={field.isHalf ? styles.half : styles.whole}
          />
        ))}
      </KeyboardAwareScrollView>
      <SubmitButton text="提交" boxStyle={styles.button} onPress={handleSubmit} />
    </PageView>
  );
}

const styles = scaleStyle({
  body: { flex: 1 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', padding: 30 },
  button: { paddingHorizontal: 30 },
  whole: { width: '100%' },
  half: { width: '48%' },
});
