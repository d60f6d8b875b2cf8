import { Text, View } from 'react-native';
import { CheckBox, TextInput } from '#/components';
import { ImageUpload } from '#/features/upload';
import { scaleStyle } from '#/theme';
import { KINDS } from '../lives';
import type { FormPartProps } from './liveForm';

const PROMPT = '請輸入直播標題';
const COVER = { width: 177, height: 220 };
const CROP_WIDTH = 400;

export function TitleBlock({ form, onChange }: FormPartProps) {
  return (
    <View style={styles.block}>
      <View style={styles.words}>
        <View style={styles.title}>
          <Text style={styles.star}>*</Text>
          <TextInput
            accessibilityLabel={PROMPT}
            placeholder={PROMPT}
            defaultValue={form.theme}
            returnKeyType="done"
            style={styles.field}
            onChangeText={(text) => onChange({ theme: text.trim() })}
          />
        </View>
        <View style={styles.kinds}>
          {KINDS.map(({ kind, label }) => (
            <CheckBox key={kind} label={label} checked={kind === form.kind} onPress={() => onChange({ kind })} />
          ))}
        </View>
      </View>
      <ImageUpload
        useCrop
        cropWidth={CROP_WIDTH}
        cropHeight={(CROP_WIDTH * COVER.height) / COVER.width}
        placeholderText="封面圖"
        value={form.imageUrl ? [form.imageUrl] : []}
        style={styles.cover}
        getUploadedSource={([imageUrl = '']) => onChange({ imageUrl })}
      />
    </View>
  );
}

const styles = scaleStyle({
  block: { flexDirection: 'row', gap: 24, marginBottom: 10 },
  words: { flex: 1 },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
  },
  star: { fontSize: 28, color: '$Primary' },
  field: { flex: 1, height: 90, fontSize: 32 },
  kinds: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    alignItems: 'center',
    columnGap: 40,
  },
  cover: COVER,
});
