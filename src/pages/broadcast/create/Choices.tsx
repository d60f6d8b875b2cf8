import dayjs from 'dayjs';
import { Text } from 'react-native';
import { CheckBox, Icon, ModalDateTime, ModalPicker, PressView, Toast } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { LiveCategory } from '#/net/contract/liveRooms';
import { reportError } from '#/platform/reportError';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { formatLiveTime } from '../lives';
import { type FormPartProps, sellsProducts } from './liveForm';

type Choice = { value: number; label: string };

const SPEAKERS: Choice[] = [
  { value: 1, label: '所有人' },
  { value: 2, label: '我的關註人' },
  { value: 3, label: '我的粉絲' },
];

const toChoices = (categories: LiveCategory[] = []) => categories.map(({ id, name }) => ({ value: id, label: name }));

interface ChoicesProps extends FormPartProps {
  categories: LiveCategory[] | undefined;
  loadCategories: () => Promise<LiveCategory[] | undefined>;
}

/** The form's settings for the selected kind of live, and the time of a notice. */
export function Choices({ form, categories, loadCategories, onChange }: ChoicesProps) {
  const navigation = useStackNavigation();
  const { kind, categoryIds, sitemIds, commentType, isNotice, predictTime } = form;

  const pickProducts = () =>
    navigation.push('liveAddProduct', { sitemIds, callBackRefresh: (ids) => onChange({ sitemIds: ids }) });
  function pickTime() {
    const defaultValue = predictTime ?? dayjs().add(1, 'hour').startOf('hour');
    ModalDateTime.picker({ defaultValue }).then((time) => onChange({ predictTime: time.getTime() }), reportError);
  }

  return (
    <>
      {/* The count is written in simplified characters, the text of a new form in traditional ones. */}
      {sellsProducts(form) && (
        <Row label="添加寶貝" text={sitemIds ? `${sitemIds.length}件宝贝` : '0件寶貝'} onPress={pickProducts} />
      )}
      <PickerRow
        label={sellsProducts(form) ? '直播標簽' : '直播分類'}
        choices={toChoices(categories)}
        value={categoryIds[kind]}
        load={async () => toChoices(await loadCategories())}
        onPick={(id) => onChange({ categoryIds: { ...categoryIds, [kind]: id } })}
      />
      <PickerRow
        label="發言權限"
        choices={SPEAKERS}
        value={commentType}
        onPick={(value) => onChange({ commentType: value })}
      />
      <CheckBox
        label="創建預告"
        checked={isNotice}
        style={styles.notice}
        onPress={() => onChange({ isNotice: !isNotice })}
      />
      {isNotice && <Row label="直播時間" text={formatLiveTime(predictTime) || '選擇時間'} onPress={pickTime} />}
    </>
  );
}

interface PickerRowProps {
  label: string;
  choices: Choice[];
  value: number | undefined;
  load?: () => Promise<Choice[]>;
  onPick: (value: number) => void;
}

function PickerRow({ label, choices, value, load, onPick }: PickerRowProps) {
  const chosen = choices.find((choice) => choice.value === value);
  async function pick() {
    const offered = load && !choices.length ? await Toast.showLoadingWhile(load) : choices;
    if (!offered.length) return void Toast.showWarn('加載失敗，請稍後再試');
    const picked = await ModalPicker.picker(offered, { title: '請選擇標簽', defaultValue: chosen?.value });
    if (picked !== undefined) onPick(picked);
  }
  return <Row label={label} text={chosen?.label ?? '請選擇'} onPress={() => pick().catch(reportError)} />;
}

function Row({ label, text, onPress }: { label: string; text: string; onPress: () => void }) {
  return (
    <PressView bounce={false} style={styles.row} onPress={onPress}>
      <Text style={styles.star}>*</Text>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.text}>{text}</Text>
      <Icon name="right" size={scalePx(28)} color={themeMap.$BlackXL} />
    </PressView>
  );
}

const styles = scaleStyle({
  row: {
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: '$Divider',
    borderRadius: 16,
  },
  star: { fontSize: 28, color: '$Primary' },
  label: { flex: 1, fontSize: 28, color: '$BlackS' },
  text: { fontSize: 28, color: '$BlackL' },
  notice: { alignSelf: 'flex-start', marginVertical: 10 },
});
