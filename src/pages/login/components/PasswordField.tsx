import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';
import { Field, type FieldProps } from './Field';

interface PasswordFieldProps extends FieldProps {
  passwordVisible: boolean;
  handleClickEyes: () => void;
}

export const PasswordField = ({ passwordVisible, handleClickEyes, ...input }: PasswordFieldProps) => (
  <Field
    {...input}
    secureTextEntry={!passwordVisible}
    right={
      <PressView
        accessibilityLabel={passwordVisible ? '隱藏密碼' : '顯示密碼'}
        hideKeyboard={false}
        hitSlop={12}
        onPress={handleClickEyes}
      >
        <Icon name={passwordVisible ? 'eye' : 'eye-closed'} size={moderateScale(20)} color={themeMap.$Primary} />
      </PressView>
    }
  />
);
