import { box, circle, type IconDrawing } from '#/assets/drawing';
import { icons } from '#/assets/icons';

const ring = circle(12, 12, 9);

export const roomIcons = {
  voice: { line: ring + 'M8.2 10.4a3 3 0 0 1 0 3.2M10.9 8.6a6 6 0 0 1 0 6.8M13.7 6.9a9 9 0 0 1 0 10.2' },
  keyboard: {
    line: ring + 'M7.5 9.7h.01M10.5 9.7h.01M13.5 9.7h.01M16.5 9.7h.01M8.9 12.5h.01M12 12.5h.01M15.1 12.5h.01M9 15.5h6',
  },
  face: { line: ring + 'M8 14a4.6 4.6 0 0 0 8 0', fill: circle(9, 9.8, 1.1) + circle(15, 9.8, 1.1) },
  more: { line: ring + 'M12 7.8v8.4M7.8 12h8.4' },
  deleteEmoji: {
    line: 'M9.2 5.5h9.3a2.5 2.5 0 0 1 2.5 2.5v8a2.5 2.5 0 0 1-2.5 2.5H9.2a2 2 0 0 1-1.5-.7L3 12l4.7-5.8a2 2 0 0 1 1.5-.7zM11.7 9.5l5 5M16.7 9.5l-5 5',
  },
  photo: icons.image,
  screen: icons.camera,
  /** The waves of the voice message icon, which are animated one by one. */
  wave1: { fill: 'M6 9.6 9.3 12 6 14.4a4 4 0 0 1 0-4.8z' },
  wave2: { line: 'M10.8 8a6.6 6.6 0 0 1 0 8' },
  wave3: { line: 'M14.6 5.3a11 11 0 0 1 0 13.4' },
  failed: { fill: ring + box(11, 7, 2, 6.4, 1) + circle(12, 16.2, 1.2) },
} satisfies Record<string, IconDrawing>;
