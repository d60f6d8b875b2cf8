import { box, circle } from '#/assets/drawing';

const folder =
  'M3 7.2A2.2 2.2 0 0 1 5.2 5h3.6l2.2 2.3h7.8A2.2 2.2 0 0 1 21 9.5v7.3a2.2 2.2 0 0 1-2.2 2.2H5.2A2.2 2.2 0 0 1 3 16.8z';

export const cloudIcons = {
  folder: { fill: folder },
  newFolder: { line: folder + 'M12 10.6v5M9.5 13.1h5' },
  moveTo: { line: folder + 'M8.5 13.1h6.5M12.7 10.7l2.4 2.4-2.4 2.4' },
  category: {
    line:
      box(4, 4, 6.5, 6.5, 1.5) +
      box(13.5, 4, 6.5, 6.5, 1.5) +
      box(4, 13.5, 6.5, 6.5, 1.5) +
      box(13.5, 13.5, 6.5, 6.5, 1.5),
  },
  sort: { line: 'M7.5 5v14M4.5 16l3 3 3-3M13.5 6.5H20M13.5 12h5M13.5 17.5h3' },
  edit: { line: box(4, 4, 16, 16, 3) + 'M8 12.3l2.9 2.9 5.3-5.6' },
  checked: { fill: circle(12, 12, 9) + 'M10.8 15.9l6-6.3-1.3-1.2-4.7 5-2.3-2.3-1.2 1.2z' },
  audio: { line: 'M9 17.2V6.4l10-2v10.8' + circle(6.5, 17.2, 2.5) + circle(16.5, 15.2, 2.5) },
  file: {
    line: 'M6.2 3.5h7.6l4.7 4.7v10.1a2.2 2.2 0 0 1-2.2 2.2H6.2A2.2 2.2 0 0 1 4 18.3V5.7a2.2 2.2 0 0 1 2.2-2.2zM13.5 3.8v4.7h4.7',
  },
};
