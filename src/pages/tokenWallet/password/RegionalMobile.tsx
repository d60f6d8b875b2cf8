import { Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { normalizeContact } from '#/utils/text/contacts';
import { FormRow, rowText } from './FormRow';
import type { PhoneNumber } from './rules';

interface RegionalMobileProps extends PhoneNumber {
  onChange: (change: Partial<PhoneNumber>) => void;
}

/** The input for a phone number with its country code. */
export function RegionalMobile({ area, phone, onChange }: RegionalMobileProps) {
  const navigation = useStackNavigation();
  return (
    <FormRow
      placeholder="請輸入手機號"
      keyboardType="number-pad"
      autoComplete="tel"
      value={phone}
      onChangeText={(text) => onChange({ phone: normalizeContact(text) })}
      left={
        <PressView
          hitSlop={12}
          style={styles.area}
          onPress={() => navigation.navigate('CountryPage', { callback: (code) => onChange({ area: code }) })}
        >
          <Text style={styles.text}>{area ? `+${area}` : '選擇地區'}</Text>
          <Icon name="down" size={scalePx(26)} color={themeMap.$Primary} />
        </PressView>
      }
    />
  );
}

const styles = scaleStyle({
  area: { minWidth: 160, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...rowText, color: '$Primary' },
});
