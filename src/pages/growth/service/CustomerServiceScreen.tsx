import { ScrollView } from 'react-native';
import { Empty, PageView, statusUntil } from '#/components';
import { useHasSysConfig, useSysConfigValue } from '#/features/sysConfig';
import { parseObj, textOf } from '#/utils/text/json';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { scaleStyle } from '#/theme';
import { ContactRow } from './ContactRow';
import { telegram, whatsapp } from './icons';
import { handleGoToTelegram } from './telegram';

export default function CustomerServiceScreen() {
  const contacts = parseObj(useSysConfigValue('serviceContact'));
  const account = textOf(contacts.Whatsapp);
  const userName = textOf(contacts.Telegram);
  return (
    <PageView isWhite statusObj={statusUntil(useHasSysConfig())}>
      <ScrollView contentContainerStyle={styles.page}>
        {account !== '' && (
          <ContactRow
            logo={whatsapp}
            color="#25D366"
            text={`Whatsapp[${account}]`}
            sign="copy"
            onPress={() => copyWithToast(account, '復制成功')}
          />
        )}
        {userName !== '' && (
          <ContactRow
            logo={telegram}
            color="#2AABEE"
            text={`Telegram[${userName}]`}
            sign="right"
            onPress={() => handleGoToTelegram(userName)}
          />
        )}
        {account + userName === '' && <Empty />}
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({ page: { gap: 24, padding: 24 } });
