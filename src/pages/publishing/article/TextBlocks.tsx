import { TextInput } from '#/components';
import { scaleStyle } from '#/theme';

interface NewsTextInputProps {
  initValue?: string;
  isFirst: boolean;
  onUpdateNews: (text: string) => void;
  /** Called when backspace is pressed in an empty paragraph. */
  onClearCallback: () => void;
}

/** A paragraph in the editor. It holds its own text, so that typing does not re-render the others. */
export const NewsTextInput = ({ initValue, isFirst, onUpdateNews, onClearCallback }: NewsTextInputProps) => (
  <TextInput
    multiline
    accessibilityLabel="正文"
    defaultValue={initValue}
    placeholder={isFirst ? '請輸入正文' : undefined}
    style={[styles.paragraph, !isFirst && styles.later]}
    onChangeText={onUpdateNews}
    onEmptyBackspace={onClearCallback}
  />
);

interface DescTextInputProps {
  initValue?: string;
  onUpdateDesc: (text: string) => void;
}

export const DescTextInput = ({ initValue, onUpdateDesc }: DescTextInputProps) => (
  <TextInput
    multiline
    maxLength={30}
    defaultValue={initValue}
    placeholder="添加描述（最多30字）"
    style={styles.caption}
    onChangeText={onUpdateDesc}
  />
);

const styles = scaleStyle({
  paragraph: { minHeight: 60, fontSize: 32, lineHeight: 50, color: '$BlackS', textAlignVertical: 'top' },
  later: { marginBottom: 20 },
  caption: { minHeight: 60, marginTop: 8, fontSize: 24, lineHeight: 36, textAlign: 'center', color: '$BlackL' },
});
