import { useState } from 'react';
import { Toast } from '#/components';
import { ItemInput } from './ItemInput';
import { PasswordForm } from './PasswordForm';
import { faultOfNewPassword, PASSWORD_LENGTH } from './rules';
import { useSavePassword } from './useSavePassword';

/** Changes the security password after asking for the current one. */
export default function UpdatePasswordScreen() {
  const [current, setCurrent] = useState('');
  const [next, setNext] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const save = useSavePassword('安全密碼修改成功');

  function handleSaveSetting() {
    const fault = current.length === PASSWORD_LENGTH ? faultOfNewPassword(next, confirmation) : '請輸入正確的舊密碼';
    return fault ? Toast.showInfo(fault) : save({ NewUserInfo: { OldPayPassword: current, PayPassword: next } });
  }

  return (
    <PasswordForm onSubmit={handleSaveSetting}>
      <ItemInput title="舊的密碼" placeholder="請輸入密碼" value={current} onChangeText={setCurrent} />
      <ItemInput title="新的密碼" placeholder="請輸入密碼" value={next} onChangeText={setNext} />
      <ItemInput title="確認密碼" placeholder="請確認密碼" value={confirmation} onChangeText={setConfirmation} />
    </PasswordForm>
  );
}
