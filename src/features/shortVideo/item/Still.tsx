import { StyleSheet } from 'react-native';
import { Image } from '#/components';

/** The cover of a page that holds no player. */
export const Still = ({ picture }: { picture: string | undefined }) => (
  <Image src={picture} resizeMode="contain" backgroundColor="#000" style={StyleSheet.absoluteFill} />
);
