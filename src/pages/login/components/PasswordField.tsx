import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';
import { Field, type FieldProps } from './Field';

interface PasswordFieldProps extends FieldProps {
  isVisible: boolean;
  onToggle: () => void;
}

export const PasswordField = ({ isVisible, onToggle, ...input }: PasswordFieldProps) => (
  <Field
    {...input}
    secureTextEntry={!isVisible}
    right={
      <PressView
        accessibilityLabel={isVisible ? '隱藏密碼' : '顯示密碼'}
        hideKeyboard={false}
        hitSlop={12}
        onPress={onToggle}
      >
        <Icon name={isVisible ? 'eye' : 'eye-closed'} size={moderateScale(20)} color={themeMap.$Primary} />
      </PressView>
    }
  />
);
