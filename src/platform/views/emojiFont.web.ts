import slice0 from '@fontsource/noto-color-emoji/files/noto-color-emoji-0-400-normal.woff';
import slice1 from '@fontsource/noto-color-emoji/files/noto-color-emoji-1-400-normal.woff';
import slice10 from '@fontsource/noto-color-emoji/files/noto-color-emoji-10-400-normal.woff';
import slice2 from '@fontsource/noto-color-emoji/files/noto-color-emoji-2-400-normal.woff';
import slice3 from '@fontsource/noto-color-emoji/files/noto-color-emoji-3-400-normal.woff';
import slice4 from '@fontsource/noto-color-emoji/files/noto-color-emoji-4-400-normal.woff';
import slice5 from '@fontsource/noto-color-emoji/files/noto-color-emoji-5-400-normal.woff';
import slice6 from '@fontsource/noto-color-emoji/files/noto-color-emoji-6-400-normal.woff';
import slice7 from '@fontsource/noto-color-emoji/files/noto-color-emoji-7-400-normal.woff';
import slice8 from '@fontsource/noto-color-emoji/files/noto-color-emoji-8-400-normal.woff';
import slice9 from '@fontsource/noto-color-emoji/files/noto-color-emoji-9-400-normal.woff';
import ranges from '@fontsource/noto-color-emoji/unicode.json';

/** Name of the emoji font, the first font family of all texts in public/index.html. */
const FAMILY = 'Kestro Emoji';
const slices = [slice0, slice1, slice2, slice3, slice4, slice5, slice6, slice7, slice8, slice9, slice10];

/** Checks for a colour emoji font by drawing a smiley: a pixel of its face has to be yellow. */
function hasEmojis() {
  const context = document.createElement('canvas').getContext('2d');
  if (!context) return true;
  context.font = '16px sans-serif';
  context.fillText('😀', 0, 16);
  const { data } = context.getImageData(10, 5, 1, 1);
  // Yellow has far more red than blue.
  return data[0]! > data[2]! + 50;
}

/** For computers without an emoji font; the browser downloads only the parts that a text needs. */
export function provideEmojiFont() {
  if (hasEmojis()) return;
  slices.forEach((address, index) => {
    const parts = ranges[`[${index}]` as keyof typeof ranges].split(',');
    // The font also contains digits and signs such as ©, which must not replace those of normal texts.
    const unicodeRange = parts.filter((part) => parseInt(part.replace('U+', ''), 16) > 0xff).join();
    document.fonts.add(new FontFace(FAMILY, `url(${address})`, { unicodeRange }));
  });
}
