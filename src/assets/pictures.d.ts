/** Pictures of the app itself; the kit's `Image` and `ImageBackground` draw them. */
declare module '*.svg' {
  import { type PictureSource } from '#/platform/views/Picture';

  const picture: PictureSource;
  export default picture;
}

declare module '*.png' {
  const picture: number;
  export default picture;
}

/** The file's address; only browsers load fonts. */
declare module '*.woff' {
  const address: string;
  export default address;
}
