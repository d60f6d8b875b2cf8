import { ScrollView, StyleSheet, Text } from 'react-native';
import { Alert, Icon, PageView, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useStackNavigation } from '#/navigation';
import { openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';

interface AboutRowProps {
  label: string;
  value?: string;
  /** Shows the icon for copying. */
  isCopy?: boolean;
  onPress: () => void;
}

const AboutRow = ({ label, value, isCopy, onPress }: AboutRowProps) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
    <Icon name={isCopy ? 'copy' : 'right'} size={moderateScale(16)} color={themeMap.$BlackL} />
  </PressView>
);

const { OMU_EMAIL, OFFICIAL_SITE, INVESTOR_RELATIONS, TERMS_SERVICE, PRIVACY_POLICY, H5_PREFIX_TT } = buildConfig;

const JOBS =
  `请您将简历投到邮箱：${OMU_EMAIL}。如果30天内您没有收到Kestro的面试邀请，` +
  '那么目前我们不会安排您参加后续的面试环节，感谢您的理解和对Kestro的关注与认可。';

const copyEmail = () => copyWithToast(OMU_EMAIL, '復制成功');

const showJobs = () => Alert.alert('溫馨提示', JOBS, [{ text: '復制郵箱', onPress: copyEmail }]);

/** Opens the website; a phone without a browser ignores the press. */
const openSite = (address: string) => () => openAddress(address).catch(reportError);

export default function AboutScreen() {
  const navigation = useStackNavigation();
  const openPage = (uri: string, title?: string) => () => navigation.push('WebViewScreen', { source: { uri }, title });

  const rows: AboutRowProps[] = [
    { label: '公司介紹', onPress: openPage(`${H5_PREFIX_TT}/introduce`) },
    { label: '投資者關系', onPress: openSite(INVESTOR_RELATIONS) },
    { label: 'Kestro官網', value: OFFICIAL_SITE, onPress: openSite(OFFICIAL_SITE) },
    { label: 'Kestro官方郵箱', value: OMU_EMAIL, isCopy: true, onPress: copyEmail },
    { label: '業務合作', onPress: () => navigation.navigate('advertiserCreate') },
    { label: '誠招英才', onPress: showJobs },
    { label: '服務條款', onPress: openPage(TERMS_SERVICE, '服務條款') },
    { label: '隱私政策', onPress: openPage(PRIVACY_POLICY, '隱私政策') },
    { label: '舉報熱線', value: OMU_EMAIL, isCopy: true, onPress: copyEmail },
  ];
  return (
    <PageView isWhite>
      <ScrollView>
        {rows.map((row) => (
          <AboutRow key={row.label} {...row} />
        ))}
      </ScrollView>
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scalePx(12),
    minHeight: moderateScale(52),
    marginHorizontal: scalePx(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  label: { fontSize: moderateScale(15), color: themeMap.$BlackS },
  value: { flex: 1, fontSize: moderateScale(13), textAlign: 'right', color: themeMap.$BlackL },
});
