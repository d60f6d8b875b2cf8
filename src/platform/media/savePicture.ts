import { ImageManipulator, type SaveOptions } from 'expo-image-manipulator';

type Picture = Parameters<typeof ImageManipulator.manipulate>[0];

/** Saves a copy of a picture, by default as a JPEG. */
export async function savePicture(source: Picture, { width, ...options }: SaveOptions & { width?: number } = {}) {
  const editor = ImageManipulator.manipulate(source);
  const picture = await (width ? editor.resize({ width }) : editor).renderAsync();
  try {
    return await picture.saveAsync(options);
  } finally {
    // Bitmaps are released at once, as several photos would fill the memory before the next garbage collection.
    picture.release();
    editor.release();
  }
}
