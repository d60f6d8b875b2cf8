import type { ImageStyle, StyleProp } from 'react-native';
import defaultAvatar from '#/assets/pictures/defaultAvatar.svg';
import { Image } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { moderateScale } from '#/theme';

interface KestroImageProps {
  /** The chat ID of the person. */
  userID?: string;
  faceUrl?: string;
  style?: StyleProp<ImageStyle>;
}

/** A person's portrait in chats. The user's own comes from their account, so that it is always current. */
export function KestroImage({ userID, faceUrl, style }: KestroImageProps) {
  const { ChatUserID, Portrait } = useUserInfo();
  const src = userID && userID === ChatUserID ? Portrait : faceUrl;
  return <Image src={src || defaultAvatar} style={[{ marginBottom: moderateScale(5) }, style]} />;
}
