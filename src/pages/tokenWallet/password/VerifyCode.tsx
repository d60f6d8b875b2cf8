import { useRef } from 'react';
import { Text } from 'react-native';
import { PressView, Toast, VerifyModal, type VerifyModalHandle } from '#/components';
import { useSendVerifyCode } from '#/features/account';
import { scaleStyle } from '#/theme';
import { FormRow, rowText } from './FormRow';
import type { PhoneNumber } from './rules';

interface VerifyCodeProps extends PhoneNumber {
  code: string;
  onChangeText: (code: string) => void;
  /** Whether a verification code may be sent to the number; if not, shows the reason. */
  mayVerify: () => boolean;
}

/** The input for the SMS verification code, with a button that sends one after a slider captcha. */
export function VerifyCode({ area, phone, code, onChangeText, mayVerify }: VerifyCodeProps) {
  const slider = useRef<VerifyModalHandle>(null);
  const { sendCodeText, sendCodeLocked, isCounting, sendCode } = useSendVerifyCode(Toast.showError);

  function handleToVerify() {
    if (!sendCodeLocked && mayVerify()) slider.current?.handleVisible(true);
  }
  const handleToSend = () => sendCode({ Kind: 1, Region: area, Mobile: phone, Operation: 4 });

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
            <Text style={[styles.send, isCounting && styles.counting]}>{sendCodeText}</Text>
          </PressView>
        }
      />
      <VerifyModal ref={slider} onVerify={handleToSend} />
    </>
  );
}

const styles = scaleStyle({
  send: { ...rowText, color: '$Primary' },
  counting: { color: '#cccccc' },
});
