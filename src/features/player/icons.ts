import { box, circle, type IconDrawing } from '#/assets/drawing';

const speaker = 'M3 9h3.5l6-4.5v15l-6-4.5H3z';

export const playerIcons = {
  next: {
    fill:
      'M5 6.2v11.6a1.2 1.2 0 0 0 1.9 1l8.6-5.8a1.2 1.2 0 0 0 0-2L6.9 5.2A1.2 1.2 0 0 0 5 6.2z' +
      box(17.2, 5, 2.4, 14, 1.2),
  },
  sizeFullscreen: { line: 'M3.5 9V3.5H9M15 3.5h5.5V9M20.5 15v5.5H15M9 20.5H3.5V15' },
  sizeActual: { line: 'M9 3.5V9H3.5M20.5 9H15V3.5M15 20.5V15h5.5M3.5 15H9v5.5' },
  cast: { line: box(2.8, 4, 18.4, 13, 2.5) + 'M8 20.5h8M12 17v3.5' },
  moon: { line: 'M20 14.5A8.3 8.3 0 1 1 9.5 4a6.8 6.8 0 0 0 10.5 10.5z' },
  sun: {
    line: circle(12, 12, 4) + 'M12 3v2M12 19v2M3 12h2M19 12h2M5.6 5.6 7 7M17 17l1.4 1.4M5.6 18.4 7 17M17 7l1.4-1.4',
  },
  volumeOff: { line: 'M16 9.5l5 5M21 9.5l-5 5', fill: speaker },
  volumeDown: { line: 'M15.5 9a4.2 4.2 0 0 1 0 6', fill: speaker },
  volumeUp: { line: 'M15.5 9a4.2 4.2 0 0 1 0 6M18.3 6a8.5 8.5 0 0 1 0 12', fill: speaker },
  wifi: { line: 'M3 9.5a13 13 0 0 1 18 0M6.5 13.3a8 8 0 0 1 11 0', fill: circle(12, 17.5, 1.8) },
  cellular: { fill: box(4, 14, 3.6, 6, 1) + box(10.2, 9, 3.6, 11, 1) + box(16.4, 4, 3.6, 16, 1) },
} satisfies Record<string, IconDrawing>;
