import { circle, type IconDrawing } from '#/assets/drawing';

export const purse: IconDrawing = {
  line: 'M17.5 7V5.6a1.8 1.8 0 0 0-2.3-1.7L5.2 6.6A2.9 2.9 0 0 0 3 9.4v7.8A2.8 2.8 0 0 0 5.8 20h12.4a2.8 2.8 0 0 0 2.8-2.8V9.8A2.8 2.8 0 0 0 18.2 7H5',
  fill: circle(16.6, 13.5, 1.5),
};
