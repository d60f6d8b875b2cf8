import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Image, LOAD_FAILED, Loading, PressView } from '#/components';
import { useStatusUntilUser } from '#/features/account';
import { useParams, useStackNavigation } from '#/navigation';
import { useIsLogin } from '#/store/logins';
import { moderateScale, themeMap } from '#/theme';
import { getReactRatio } from '#/utils/app/screen';

/** The player's black area. While nothing is loaded, it shows the programme's cover and a back button. */
export function PlayArea({ isFull = false, children }: { isFull?: boolean; children?: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.area, isFull ? StyleSheet.absoluteFill : { paddingTop: top, height: top + getReactRatio() }]}>
      {children || <Cover />}
    </View>
  );
}

function Cover({ children }: { children?: ReactNode }) {
  const navigation = useStackNavigation();
  const { poster } = useParams('HallDetailScreen');
  const { top } = useSafeAreaInsets();
  return (
    <>
      {poster && <Image src={poster} backgroundColor="#000" style={[styles.cover, { top }]} />}
      {children}
      <PressView isBack accessibilityLabel="返回" style={styles.back} onPress={navigation.goBack}>
        <Icon name="back" color="#fff" />
      </PressView>
    </>
  );
}

interface NoticeProps {
  text: string;
  /** Text of a second button, beside the one that leads back to the screening hall. */
  button?: string;
  onPress: () => void;
}

function Notice({ text, button, onPress }: NoticeProps) {
  const navigation = useStackNavigation();
  return (
    <View style={styles.overlay}>
      <Text style={styles.text}>{text}</Text>
      <View style={styles.buttons}>
        <PressView style={[styles.button, styles.outlined]} onPress={navigation.goBack}>
          <Text style={styles.text}>返回放映廳</Text>
        </PressView>
        {button && (
          <PressView style={[styles.button, styles.filled]} onPress={onPress}>
            <Text style={styles.text}>{button}</Text>
          </PressView>
        )}
      </View>
    </View>
  );
}

interface PlayOverlayProps {
  isRefused?: boolean;
  /** Whether the user could watch the episode with a membership. */
  isLocked?: boolean;
  onRetry?: () => void;
}

const SIGN_IN = { reason: '登錄後觀看更多精彩影視頻哦', button: '立即登錄' };
const BUY_VIP = { reason: '充值VIP後觀看更多精彩影視頻哦', button: '充值VIP' };

/** Explains why nothing can be played, with a button to retry, sign in or buy a membership. */
export function PlayOverlay({ isRefused, isLocked, onRetry }: PlayOverlayProps) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  // The reason depends on the user's membership. Its status has an `onPress` only if it failed to load.
  const userStatus = useStatusUntilUser();
  const retry = onRetry || (userStatus && userStatus.onPress);
  if (retry) return <Notice text={LOAD_FAILED.tips} button={LOAD_FAILED.button} onPress={retry} />;
  if (userStatus) {
    return (
      <Cover>
        <Loading color="#fff" style={StyleSheet.absoluteFill} />
      </Cover>
    );
  }
  const offer = !isLogin ? SIGN_IN : isLocked ? BUY_VIP : undefined;
  const reasons = [offer?.reason, isRefused && '因版權問題，該視頻暫無法播放'];
  return (
    <Notice
      text={reasons.filter(Boolean).join('\n') || '暫無播放資源'}
      button={offer?.button}
      // Guests get the sign-in first, as the VIP screen is private.
      onPress={() => navigation.navigate('vip')}
    />
  );
}

const styles = StyleSheet.create({
  // In full screen, it covers the rest of the page.
  area: { zIndex: 2, backgroundColor: '#000' },
  cover: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  back: { alignSelf: 'flex-start', padding: moderateScale(10) },
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: moderateScale(16) },
  text: { fontSize: moderateScale(14), lineHeight: moderateScale(22), textAlign: 'center', color: '#fff' },
  buttons: { flexDirection: 'row', gap: moderateScale(10) },
  button: {
    width: moderateScale(100),
    height: moderateScale(35),
    justifyContent: 'center',
    borderRadius: moderateScale(35),
  },
  outlined: { borderWidth: 1, borderColor: '#fff' },
  filled: { backgroundColor: themeMap.$Primary },
});
