import { ActionSheet, ModalDate } from '#/components';
import { reportError } from '#/platform/reportError';
import { useUserInfo } from '#/store/selectors';
import { getSexInfo, getSexPickerList } from '#/utils/text/gender';
import { dealTime5 } from '#/utils/time/dates';
import { readTime } from '#/utils/time/time';
import type { TextField } from '../editBoxes';
import type { UpdateInfo } from '../useUpdateInfo';
import { SettingRow } from './SettingRow';

interface ProfileRowsProps {
  onEdit: (field: TextField) => void;
  updateInfo: UpdateInfo;
}

/** The editable rows of the user's profile. */
export function ProfileRows({ onEdit, updateInfo }: ProfileRowsProps) {
  const { ID, NickName, Mobile, Sex, BornTime, Email, Detail } = useUserInfo();

  const chooseSex = () =>
    ActionSheet.picker(getSexPickerList()).then(({ value }) => updateInfo({ Sex: value }), reportError);

  function chooseBirthday() {
    const defaultValue = BornTime ? readTime(BornTime) : undefined;
    const save = (time: number) => updateInfo({ BornTime: Math.trunc(time / 1000) });
    ModalDate.picker({ defaultValue, maximumDate: Date.now() }).then(save, reportError);
  }

  /** Button for adding a phone number or e-mail address; hidden until the user's record has loaded. */
  const contactText = (contact: string | undefined, offer: string) => contact || (ID ? offer : '');

  return (
    <>
      <SettingRow label="昵稱" value={NickName} onPress={() => onEdit('NickName')} />
      <SettingRow label="手機" value={contactText(Mobile, '綁定手機號')} onPress={() => onEdit('Mobile')} />
      <SettingRow label="性別" value={getSexInfo(Sex ?? 0).label} onPress={chooseSex} />
      <SettingRow label="生日" value={BornTime ? dealTime5(BornTime) : ''} onPress={chooseBirthday} />
      <SettingRow label="郵箱" value={contactText(Email, '綁定郵箱')} onPress={() => onEdit('Email')} />
      <SettingRow label="介紹" value={Detail} onPress={() => onEdit('Detail')} />
    </>
  );
}
