import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';

interface AgreementLineProps {
  /** The action that implies consent to the terms. */
  action: '登錄' | '註冊';
}

export const AgreementLine = ({ action }: AgreementLineProps) => (
  <View style={styles.line}>
    <Icon name="check" size={moderateScale(14)} color={themeMap.$Primary} />
    <Text style={styles.text}>{action}即代表妳同意</Text>
    <PageLink title="服務條款" uri={buildConfig.TERMS_SERVICE} />
    <PageLink title="隱私政策" uri={buildConfig.PRIVACY_POLICY} />
  </View>
);

function PageLink({ title, uri }: { title: string; uri: string }) {
  const navigation = useStackNavigation();
  return (
    <PressView
      accessibilityRole="link"
      hitSlop={10}
      onPress={() => navigation.push('WebViewScreen', { title, source: { uri } })}
    >
      <Text style={[styles.text, styles.underlined]}>{title}</Text>
    </PressView>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: moderateScale(5),
    marginTop: 'auto',
    paddingTop: moderateScale(20),
  },
  text: { fontSize: moderateScale(12), lineHeight: moderateScale(17), color: themeMap.$BlackL },
  underlined: { textDecorationLine: 'underline' },
});
