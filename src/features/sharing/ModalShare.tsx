import { StyleSheet, Text, View } from 'react-native';
import facebook from '#/assets/share/facebook.svg';
import link from '#/assets/share/link.svg';
import refresh from '#/assets/share/refresh.svg';
import timeline from '#/assets/share/timeline.svg';
import wechat from '#/assets/share/wechat.svg';
import whatsapp from '#/assets/share/whatsapp.svg';
import { type Answers, askInSheet, chooseRows, Image, overlaySlot, PressView } from '#/components';
import { configured } from '#/platform/vendors/configured';
import type { PictureSource } from '#/platform/views/Picture';
import { moderateScale } from '#/theme';
import { checkConfigured } from '#/utils/app/checkConfigured';
import { i18n } from '#/utils/i18n';

interface ShareOption {
  icon: PictureSource;
  /** Value with which the sheet resolves. */
  type: string;
  text: string;
}

export const shareOptions: readonly ShareOption[] = [
  { icon: wechat, type: 'session', text: i18n('wechat') },
  { icon: timeline, type: 'timeline', text: i18n('wechatMonents') },
  { icon: facebook, type: 'facebook', text: 'facebook' },
  { icon: whatsapp, type: 'whatsapp', text: 'whatsapp' },
  { icon: link, type: 'copylink', text: '復制鏈接' },
  { icon: refresh, type: 'refresh', text: '刷新' },
];

const WECHAT_TARGETS = ['session', 'timeline'];
/** The types of the options that send something to another app. */
export const shareTargets = [...WECHAT_TARGETS, 'facebook', 'whatsapp'];

const Targets = ({ rows, confirm }: { rows: readonly ShareOption[] } & Answers<string>) => (
  <View style={styles.row}>
    {rows.map(({ icon, type, text }) => (
      <PressView key={type} style={styles.target} onPress={() => confirm(type)}>
        <Image src={icon} resizeMode="contain" style={styles.icon} />
        <Text style={styles.text}>{text}</Text>
      </PressView>
    ))}
  </View>
);

const isAvailable = ({ type }: ShareOption) => configured.wechat || !WECHAT_TARGETS.includes(type);

const slot = overlaySlot();

/** Asks where to share; resolves with the chosen type, or rejects without a reason when the user cancels. */
export const ModalShare = {
  show(select: readonly string[] = shareTargets, options = shareOptions) {
    const rows = chooseRows(select, options).filter(isAvailable);
    // A web page may offer only WeChat, for which this version may have no keys; `checkConfigured` then says so.
    if (!rows.length && !checkConfigured('wechat')) return Promise.reject<string>(undefined);
    return askInSheet<string>(slot, (answers) => <Targets rows={rows} {...answers} />);
  },
  hide: slot.hide,
};

const styles = StyleSheet.create({
  row: { height: moderateScale(125), flexDirection: 'row', alignItems: 'center' },
  target: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: moderateScale(40), height: moderateScale(40) },
  text: { marginTop: moderateScale(2), fontSize: moderateScale(10), lineHeight: moderateScale(14), color: '#0c0c0c' },
});
