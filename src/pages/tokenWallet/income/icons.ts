import { circle, type IconDrawing } from '#/assets/drawing';

export const question: IconDrawing = {
  line: circle(12, 12, 8.8) + 'M9.3 9.6a2.7 2.7 0 1 1 4 2.4c-.9.5-1.3 1-1.3 1.9',
  fill: circle(12, 16.6, 1.1),
};
