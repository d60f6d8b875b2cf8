import { box, circle, type IconDrawing } from '#/assets/drawing';

const ring = circle(12, 12, 8.6);
const disc = circle(12, 12, 9);

export const orderIcons = {
  clock: { line: ring + 'M12 7.2V12l3.2 2' },
  add: { line: ring + 'M12 8v8M8 12h8' },
  done: { fill: disc + 'M10.9 16.6 6.9 12.6 8.3 11.2 10.9 13.8 15.9 8.8 17.3 10.2z' },
  earlierStep: { fill: disc + 'M12 7.4 16.2 11.7 14.9 13 12.9 11V16.6H11.1V11L9.1 13 7.8 11.7z' },
  question: { line: ring + 'M9.7 9.9a2.4 2.4 0 1 1 3.5 2.1c-.8.4-1.2.9-1.2 1.7', fill: circle(12, 16.3, 1) },
  pin: {
    fill:
      'M12 2.8a7.4 7.4 0 0 1 7.4 7.4c0 4.7-4.6 8.7-6.6 10.6a1.2 1.2 0 0 1-1.6 0c-2-1.9-6.6-5.9-6.6-10.6A7.4 7.4 0 0 1 12 2.8z' +
      circle(12, 10.2, 2.7),
  },
  identity: {
    line: box(3, 5, 18, 14, 2.5) + circle(8.6, 10.6, 1.9) + 'M5.9 15.6a2.8 2.8 0 0 1 5.4 0M14.3 10h3.4M14.3 14h3.4',
  },
} satisfies Record<string, IconDrawing>;
