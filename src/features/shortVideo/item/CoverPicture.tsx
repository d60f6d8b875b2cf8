import { StyleSheet } from 'react-native';
import { Image } from '#/components';

/** The video's cover on pages without a player. */
export const CoverPicture = ({ picture, isFilled }: { picture: string | undefined; isFilled?: boolean }) => (
  <Image
    src={picture}
    resizeMode={isFilled ? 'cover' : 'contain'}
    backgroundColor="#000"
    style={StyleSheet.absoluteFill}
  />
);
