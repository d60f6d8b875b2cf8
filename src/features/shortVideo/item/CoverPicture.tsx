import { StyleSheet } from 'react-native';
import { Image } from '#/components';

/** A video's cover, which fills its page while no player shows the video. */
export const CoverPicture = ({ picture, isFilled }: { picture: string | undefined; isFilled?: boolean }) => (
  <Image
    src={picture}
    resizeMode={isFilled ? 'cover' : 'contain'}
    backgroundColor="#000"
    style={StyleSheet.absoluteFill}
  />
);
