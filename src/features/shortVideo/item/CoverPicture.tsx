import { StyleSheet } from 'react-native';
import { Image } from '#/components';

/** The cover picture of a page without a player. */
export const CoverPicture = ({ picture }: { picture: string | undefined }) => (
  <Image src={picture} resizeMode="contain" backgroundColor="#000" style={StyleSheet.absoluteFill} />
);
