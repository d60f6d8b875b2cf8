import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '#/components';
import { moderateScale } from '#/theme';
import { getControlBarHeight } from '../constants';
import { playerIcons } from '../icons';

interface BarButtonProps {
  icon: IconProps['name'];
  label: string;
  isFull: boolean;
  iconSize?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** A square button in a row of controls. */
export function BarButton({ icon, label, isFull, iconSize, color = '#fff', style, onPress }: BarButtonProps) {
  const side = getControlBarHeight(isFull);
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={[styles.button, { width: side, height: side }, style]}
    >
      <Icon name={icon} size={moderateScale(iconSize ?? (isFull ? 22 : 17))} color={color} />
    </Pressable>
  );
}

type SharedProps = Pick<BarButtonProps, 'isFull' | 'onPress'>;

export const PlayButton = ({ isPlay, ...rest }: SharedProps & { isPlay: boolean }) => (
  <BarButton {...rest} icon={isPlay ? 'pause' : 'play'} label={isPlay ? '暫停' : '播放'} />
);

export const FullScreenButton = (props: SharedProps) => (
  <BarButton
    {...props}
    icon={props.isFull ? playerIcons.sizeActual : playerIcons.sizeFullscreen}
    label={props.isFull ? '退出全屏' : '全屏'}
  />
);

/** A back button with a dark background, since the video behind it may be bright. */
export const BackButton = ({ style, ...props }: SharedProps & Pick<BarButtonProps, 'style'>) => (
  <BarButton {...props} icon="back" label="返回" iconSize={22} style={[styles.back, style]} />
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  back: { margin: moderateScale(5), borderRadius: moderateScale(30), backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
