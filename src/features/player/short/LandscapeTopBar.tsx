import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, PressView } from '#/components';
import { useIsLogin } from '#/store/logins';
import { moderateScale, primaryColor } from '#/theme';
import { isIPhone } from '#/utils/app/screen';
import { QUICK_DURATION, textOverVideo } from '../constants';
import { ControlBar } from '../controls/ControlBar';
import { StatusRow } from './StatusRow';

/** Title and author of the video, shown in full screen. */
export interface LandscapeHeading {
  title?: string;
  isFollowed?: boolean;
  useName?: string;
  userPortrait?: string;
  /** Follows the author. Guests leave full screen and get the login instead. Without it there is no follow button. */
  onFollow?: () => void;
}

interface LandscapeTopBarProps extends LandscapeHeading {
  isShown: boolean;
  onLeave: () => void;
}

/** Milliseconds that the screen gets to turn back before the login opens. */
const TURN_TIME = 200;
const returnHeight = moderateScale(28, 1);
const landScapeTopHeight = moderateScale(64) + returnHeight;

export function LandscapeTopBar({ isShown, isFollowed, onFollow, onLeave, ...heading }: LandscapeTopBarProps) {
  const isLogin = useIsLogin();

  function follow() {
    if (isLogin) return onFollow?.();
    onLeave();
    // Not cleared on unmount: leaving full screen unmounts this bar, and the login has to open nevertheless.
    setTimeout(() => onFollow?.(), TURN_TIME);
  }

  return (
    <ControlBar edge="top" isShown={isShown} height={landScapeTopHeight} duration={QUICK_DURATION} style={styles.bar}>
      <View style={styles.status}>{isIPhone() && <StatusRow />}</View>
      <PressView accessibilityLabel="退出全屏" onPress={onLeave} style={styles.return}>
        <Icon name="back" size={moderateScale(25)} color="#fff" />
        <Text numberOfLines={1} style={styles.title}>
          {heading.title}
        </Text>
      </PressView>
      <View style={styles.author}>
        <Avatar src={heading.userPortrait} size={moderateScale(30)} />
        <Text style={styles.name}>{heading.useName}</Text>
        {onFollow && (
          <PressView
            accessibilityLabel={isFollowed ? '已關注' : '關注'}
            onPress={follow}
            style={[styles.follow, { backgroundColor: isFollowed ? '#fff' : primaryColor }]}
          >
            <Icon
              name={isFollowed ? 'check' : 'plus'}
              size={moderateScale(15)}
              color={isFollowed ? primaryColor : '#fff'}
            />
          </PressView>
        )}
      </View>
    </ControlBar>
  );
}

const row = { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' } as const;

const styles = StyleSheet.create({
  bar: { paddingHorizontal: moderateScale(15) },
  status: { height: moderateScale(26) },
  return: { ...row, maxWidth: '100%', height: returnHeight, marginLeft: moderateScale(-4) },
  title: { ...textOverVideo, flexShrink: 1, fontSize: moderateScale(15) },
  author: {
    ...row,
    marginTop: moderateScale(8),
    paddingRight: moderateScale(3),
    borderRadius: moderateScale(15),
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  name: { ...textOverVideo, marginHorizontal: moderateScale(5), fontSize: moderateScale(13) },
  follow: {
    width: moderateScale(24),
    height: moderateScale(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(12),
  },
});
