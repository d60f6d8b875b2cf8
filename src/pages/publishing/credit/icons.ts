import { box, circle, type IconDrawing } from '#/assets/drawing';

/** Of the basic rights, in their order: short post, article, video, live. */
export const rightIcons: IconDrawing[] = [
  { line: box(3.5, 4, 17, 16, 3) + 'M7.5 9h9M7.5 12.5h9M7.5 16h5' },
  { line: 'M6 3.8h8.5L19 8.3V18a2.2 2.2 0 0 1-2.2 2.2H6A2.2 2.2 0 0 1 3.8 18V6A2.2 2.2 0 0 1 6 3.8zM8 12h7.5M8 16h5' },
  { line: box(3.2, 5, 17.6, 14, 3), fill: 'M10 9.2v5.6l4.8-2.8z' },
  { line: circle(12, 12, 3) + 'M6.4 6.4a8 8 0 0 0 0 11.2M17.6 6.4a8 8 0 0 1 0 11.2' },
];
