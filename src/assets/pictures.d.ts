/** Pictures of the app itself; the kit's `Image` and `ImageBackground` draw them. */
declare module '*.svg' {
  import { type ImageSourcePropType } from 'react-native';

  const picture: ImageSourcePropType;
  export default picture;
}
