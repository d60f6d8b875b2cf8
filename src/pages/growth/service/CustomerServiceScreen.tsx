import { ScrollView, Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { Empty, Icon, type IconProps, LinearGradientItem, PageView, PressView, statusOf } from '#/components';
import { useHasSysConfig, useSysConfigValue } from '#/features/sysConfig';
import { useRequest } from '#/loading';
import { reduxGetSysConfig } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { parseObj, textOf } from '#/utils/text/json';
import { handleGoToTelegram } from './telegram';

const whatsapp: IconDrawing = {
  line: 'M12 3.2a8.8 8.8 0 0 1 0 17.6 8.7 8.7 0 0 1-4.3-1.1L3.2 21l1.3-4.4A8.8 8.8 0 0 1 12 3.2z',
  fill: 'M9.3 7.4c.4 0 .7.2.9.6l.7 1.6c.1.3 0 .6-.2.9l-.6.7c.7 1.3 1.7 2.2 3 2.8l.8-.9c.2-.3.6-.3.9-.2l1.6.8c.4.2.6.5.5.9-.2 1.3-1.3 2.1-2.6 2-3.5-.4-6.9-3.6-7.3-7.1-.1-1.1.8-2.1 2.3-2.1z',
};

const telegram: IconDrawing = {
  fill: 'M20.9 4.4 17.9 19.1c-.2.9-1.2 1.2-1.9.7l-4.3-3.2-2.2 2.1c-.4.4-1 .2-1.1-.3L7.3 14.1 3.4 12.8c-.9-.3-.9-1.5 0-1.9L19.7 3.5c.7-.3 1.4.2 1.2.9zM8.7 13.5l.8 2.8.4-2.1 6.7-6.4z',
};

interface ContactRowProps {
  logo: IconDrawing;
  color: string;
  text: string;
  actionIcon: IconProps['name'];
  onPress: () => void;
}

const ContactRow = ({ logo, color, text, actionIcon, onPress }: ContactRowProps) => (
  <PressView onPress={onPress}>
    <LinearGradientItem style={styles.row}>
      <View style={[styles.logo, { backgroundColor: color }]}>
        <Icon name={logo} size={scalePx(52)} color={themeMap.$White} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <Icon name={actionIcon} size={scalePx(40)} color={themeMap.$BlackM} />
    </LinearGradientItem>
  </PressView>
);

export default function CustomerServiceScreen() {
  const dispatch = useAppDispatch();
  const hasConfig = useHasSysConfig();
  // The contacts come with the configuration, which is loaded here if that has failed at the app's start.
  const config = useRequest(() => dispatch(reduxGetSysConfig()), { enabled: !hasConfig });
  const contacts = parseObj(useSysConfigValue('serviceContact'));
  const whatsappNumber = textOf(contacts.Whatsapp);
  const telegramName = textOf(contacts.Telegram);
  return (
    <PageView isWhite statusObj={!hasConfig && statusOf(config)}>
      <ScrollView contentContainerStyle={styles.page}>
        {!!whatsappNumber && (
          <ContactRow
            logo={whatsapp}
            color="#25D366"
            text={`Whatsapp[${whatsappNumber}]`}
            actionIcon="copy"
            onPress={() => copyWithToast(whatsappNumber, '復制成功')}
          />
        )}
        {!!telegramName && (
          <ContactRow
            logo={telegram}
            color="#2AABEE"
            text={`Telegram[${telegramName}]`}
            actionIcon="right"
            onPress={() => handleGoToTelegram(telegramName)}
          />
        )}
        {!whatsappNumber && !telegramName && <Empty />}
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { flexGrow: 1, gap: 24, padding: 24 },
  row: { minHeight: 144, flexDirection: 'row', alignItems: 'center', gap: 24, padding: 28 },
  logo: { width: 88, height: 88, alignItems: 'center', justifyContent: 'center', borderRadius: 44 },
  text: { flex: 1, fontSize: 30, lineHeight: 42, color: '$BlackS' },
});
