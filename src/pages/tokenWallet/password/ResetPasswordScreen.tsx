import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { Alert, Icon, PressView, Toast, VerifyModal, type VerifyModalHandle } from '#/components';
import { useSendVerifyCode } from '#/features/account';
import { useParams, useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { dialCode } from '#/utils/callingCodes';
import { normalizeContact } from '#/utils/text/contacts';
import { FormRow, rowText } from './FormRow';
import { ItemInput } from './ItemInput';
import { PasswordForm } from './PasswordForm';
import { faultOfNewPassword, faultOfPhone, PASSWORD_LENGTH, type PhoneNumber } from './rules';
import { useSavePassword } from './useSavePassword';

/** A verification by SMS for changing the security password. */
const VERIFICATION = { Kind: 1, Operation: 4 } as const;

interface VerifyCodeProps extends PhoneNumber {
  code: string;
  onChangeText: (code: string) => void;
  checkNumber: () => boolean;
}

/** The input for the SMS verification code, with a button that sends one after a slider captcha. */
function VerifyCode({ area, phone, code, onChangeText, checkNumber }: VerifyCodeProps) {
  const slider = useRef<VerifyModalHandle>(null);
  const { sendCodeText, sendCodeLocked, isCounting, sendCode } = useSendVerifyCode(Toast.showError);

  function handleToVerify() {
    if (!sendCodeLocked && checkNumber()) slider.current?.handleVisible(true);
  }
  const handleToSend = () => sendCode({ ...VERIFICATION, Region: area, Mobile: phone });

  return (
    <>
      <FormRow
        placeholder="請輸入驗證碼"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={code}
        onChangeText={onChangeText}
        right={
          <PressView hitSlop={12} onPress={handleToVerify}>
            <Text style={[styles.text, isCounting && styles.counting]}>{sendCodeText}</Text>
          </PressView>
        }
      />
      <VerifyModal ref={slider} onVerify={handleToSend} />
    </>
  );
}

interface RegionalMobileProps extends PhoneNumber {
  onChange: (change: Partial<PhoneNumber>) => void;
}

/** The input for a phone number with its country code. */
function RegionalMobile({ area, phone, onChange }: RegionalMobileProps) {
  const navigation = useStackNavigation();
  return (
    <FormRow
      placeholder="請輸入手機號"
      keyboardType="number-pad"
      // The calling code is chosen beside the field.
      autoComplete="tel-national"
      textContentType="telephoneNumber"
      value={phone}
      onChangeText={(text) => onChange({ phone: normalizeContact(text) })}
      left={
        <PressView
          hitSlop={12}
          style={styles.area}
          onPress={() => navigation.navigate('CountryPage', { callback: (code) => onChange({ area: code }) })}
        >
          <Text style={styles.text}>{area ? dialCode(area) : '選擇地區'}</Text>
          <Icon name="down" size={scalePx(26)} color={themeMap.$Primary} />
        </PressView>
      }
    />
  );
}

/** Value of the param `type`, which web pages pass as a string. */
const FIRST_PASSWORD = 1;

/** Sets the wallet's security password, or resets a forgotten one, after a verification by SMS. */
export default function ResetPasswordScreen() {
  const navigation = useStackNavigation();
  const action = Number(useParams('ResetPassword')?.type) === FIRST_PASSWORD ? '設置' : '重置';
  const boundPhone = useUserInfo().Mobile;
  const [number, setNumber] = useState({ area: '', phone: '' });
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const save = useSavePassword(`安全密码${action}成功`);

  /** Whether a verification code may be sent to the number; if not, shows the reason. */
  function checkNumber() {
    if (!boundPhone) {
      Alert.alert('系統提示', '請先去綁定手機號', [
        { text: '取消', style: 'cancel' },
        { text: '去綁定', onPress: () => navigation.navigate('UserSetting') },
      ]);
      return false;
    }
    const fault = faultOfPhone(number, boundPhone);
    if (fault) Toast.showInfo(fault);
    return !fault;
  }

  function handleSaveSetting() {
    if (!checkNumber()) return;
    const fault = code ? faultOfNewPassword(password, confirmation) : '請輸入驗證碼';
    if (fault) return Toast.showInfo(fault);
    const proof = { ...VERIFICATION, VerifyCode: code, Mobile: number.phone, MobileRegion: number.area };
    return save({ ...proof, NewUserInfo: { PayPassword: password } });
  }

  return (
    <PasswordForm title={`${action}安全密码`} onSubmit={handleSaveSetting}>
      <RegionalMobile {...number} onChange={(change) => setNumber((now) => ({ ...now, ...change }))} />
      <VerifyCode {...number} code={code} onChangeText={setCode} checkNumber={checkNumber} />
      <ItemInput
        title="設置密碼"
        placeholder="請輸入密碼"
        maxLength={PASSWORD_LENGTH}
        value={password}
        onChangeText={setPassword}
      />
      <ItemInput
        title="確認密碼"
        placeholder="請確認密碼"
        maxLength={PASSWORD_LENGTH}
        value={confirmation}
        onChangeText={setConfirmation}
      />
    </PasswordForm>
  );
}

const styles = scaleStyle({
  area: { minWidth: 160, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...rowText, color: '$Primary' },
  counting: { color: '#cccccc' },
});
