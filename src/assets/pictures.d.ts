/** Pictures of the app itself; the kit's `Image` and `ImageBackground` draw them. */
declare module '*.svg' {
  const picture: import('react-native').ImageSourcePropType;
  export default picture;
}
