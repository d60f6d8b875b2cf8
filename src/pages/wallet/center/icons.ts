import { box, circle, type IconDrawing } from '#/assets/drawing';

/** The icon and colour of each asset. */
export const centerIcons: Record<'treasure' | 'income' | 'coins' | 'points' | 'token', [IconDrawing, string]> = {
  treasure: [{ line: box(3.5, 6, 17, 13.5, 3) + 'M3.5 10h17M12 13v3' + circle(12, 13.4, 0.8) }, '#FF7A45'],
  income: [{ line: box(3.5, 5.5, 17, 13, 3) + 'M14.5 12h6M16.8 12h.1M6.8 9h5' }, '#3D88FF'],
  coins: [{ line: circle(12, 12, 8.2) + 'M12 7.8v8.4M9.2 10.2l2.8-2.4 2.8 2.4' }, '#F5A623'],
  points: [{ line: 'M12 4l2.4 4.9 5.4.8-3.9 3.8.9 5.4-4.8-2.6-4.8 2.6.9-5.4-3.9-3.8 5.4-.8z' }, '#2FB98F'],
  token: [{ line: 'M12 3.5l7.4 4.2v8.6L12 20.5l-7.4-4.2V7.7zM8.5 15V9.5l3.5 3 3.5-3V15' }, '#7C66F5'],
};
