import { circle, type IconDrawing } from '#/assets/drawing';

const ring = circle(12, 12, 8.6);
const disc = circle(12, 12, 9);

export const orderIcons = {
  clock: { line: ring + 'M12 7.2V12l3.2 2' },
  add: { line: ring + 'M12 8v8M8 12h8' },
  done: { fill: disc + 'M10.9 16.6 6.9 12.6 8.3 11.2 10.9 13.8 15.9 8.8 17.3 10.2z' },
  passed: { fill: disc + 'M12 7.4 16.2 11.7 14.9 13 12.9 11V16.6H11.1V11L9.1 13 7.8 11.7z' },
} satisfies Record<string, IconDrawing>;
