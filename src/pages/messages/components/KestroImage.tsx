import type { ImageStyle, StyleProp } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { moderateScale } from '#/theme';

interface KestroImageProps {
  /** The person's chat id. */
  userID?: string;
  faceUrl?: string;
  style?: StyleProp<ImageStyle>;
}

/** Somebody's face in the chats; the user's own is the one of their account. */
export function KestroImage({ userID, faceUrl, style }: KestroImageProps) {
  const { ChatUserID, Portrait } = useUserInfo();
  const src = userID && userID === ChatUserID ? Portrait : faceUrl;
  return <Image src={src || defaultAvatar} resizeMode="cover" style={[{ marginBottom: moderateScale(5) }, style]} />;
}
