import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { dialCode } from '#/utils/callingCodes';
import type { ContactForm } from '../useContactForm';
import { Field, fieldText } from './Field';

/** The field for the phone number, with its country code, or for the e-mail address. */
export const ContactField = ({ form }: { form: ContactForm }) => (
  <Field
    placeholder={form.contactPrompt}
    {...(form.isEmail ? emailInput : phoneInput)}
    {...form.bind('account')}
    left={!form.isEmail && <AreaCode form={form} />}
  />
);

const phoneInput = {
  keyboardType: 'phone-pad',
  // "tel" would include the calling code, which is chosen beside the field.
  autoComplete: 'tel-national',
  // For iPhones, to which React Native does not pass "tel-national".
  textContentType: 'telephoneNumber',
} as const;
const emailInput = { keyboardType: 'email-address', autoComplete: 'email' } as const;

function AreaCode({ form: { areaCode, setAreaCode } }: { form: ContactForm }) {
  const navigation = useStackNavigation();
  const handleClickArea = () => navigation.navigate('CountryPage', { callback: setAreaCode });
  return (
    <PressView hitSlop={12} onPress={handleClickArea} style={styles.area}>
      {areaCode ? (
        <Text style={styles.chosen}>{dialCode(areaCode)}</Text>
      ) : (
        <>
          <Text style={styles.choose}>選擇地區</Text>
          <Icon name="down" size={moderateScale(14)} color={themeMap.$Primary} />
        </>
      )}
      <View style={styles.line} />
    </PressView>
  );
}

const styles = StyleSheet.create({
  area: { flexDirection: 'row', alignItems: 'center' },
  choose: { ...fieldText, marginRight: 2, color: themeMap.$Primary },
  chosen: { ...fieldText, color: '#333333' },
  line: {
    width: StyleSheet.hairlineWidth,
    height: moderateScale(18),
    marginHorizontal: moderateScale(12),
    backgroundColor: '#c8cad0',
  },
});
