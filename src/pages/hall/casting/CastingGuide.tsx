import { Platform, StyleSheet, Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';
import { moderateScale, scaleStyle, themeMap } from '#/theme';
import bigScreen from '../assets/bigScreen.svg';
import help from '../assets/help.svg';
import sameNetwork from '../assets/sameNetwork.svg';

const PHONE = buildConfig.CASTING_SERVICE_PHONE;

const call = () => openAddress(`tel:${PHONE.replaceAll(' ', '')}`).catch(reportError);

const Paragraph = ({ children }: { children: string }) => <Text style={texts.plain}>{`\u3000\u3000${children}`}</Text>;

export const CastingGuide = () => (
  <View style={styles.guide}>
    <Text style={texts.heading}>如何搜索到我的電視設備</Text>
    <Paragraph>打開電視或機頂盒，確認手機與電視或機頂盒連接到同一個Wi-Fi</Paragraph>
    <Image src={sameNetwork} resizeMode="contain" style={styles.sameNetwork} />

    <Text style={texts.heading}>一鍵投屏 大屏享受</Text>
    <Paragraph>投屏功能，能將您當前的視頻投射到電視播放，大屏播放更震撼</Paragraph>
    <Image src={bigScreen} resizeMode="contain" style={styles.bigScreen} />
    <Paragraph>
      投屏後，手機返回桌面或瀏覽其他內容，不影響電視播放；手機變身遙控，控制視頻播放；電視播放不消耗手機流量
    </Paragraph>

    <View style={styles.section}>
      <Image src={help} style={styles.icon} />
      <Text style={texts.heading}>仍然搜索不到我的電視設備</Text>
    </View>
    <Paragraph>請使用支持Google Cast的電視，例如Google TV；其他電視可加購支持Google Cast的機頂盒</Paragraph>
    {Platform.OS === 'ios' && <Paragraph>請在iPhone的「設定」中，允許本應用使用「區域網絡」</Paragraph>}

    {!!PHONE && (
      <PressView bounce={false} style={styles.section} onPress={call}>
        <Icon name="phone" size={20} color={themeMap.$Primary} />
        <Text style={texts.plain}>在線客服</Text>
        <Text style={[texts.plain, texts.link]}>{PHONE}</Text>
      </PressView>
    )}
  </View>
);

const styles = scaleStyle({
  guide: { gap: 20, padding: 30 },
  sameNetwork: { width: 690, height: 384 },
  bigScreen: { width: 690, height: 582 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 20 },
  icon: { width: 38, height: 38 },
});

const texts = StyleSheet.create({
  heading: { fontSize: moderateScale(16), fontWeight: 'bold', color: themeMap.$BlackS },
  plain: { fontSize: moderateScale(14), lineHeight: moderateScale(22), color: '#333' },
  link: { color: '#528EFF' },
});
