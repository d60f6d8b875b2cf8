import { circle, type IconDrawing } from '#/assets/drawing';

export const messagesIcons = {
  bell: {
    fill: 'M12 3.2a1.4 1.4 0 0 1 1.4 1.5 5.8 5.8 0 0 1 4.4 5.6v3.9l1.6 2.4a.9.9 0 0 1-.8 1.4H5.4a.9.9 0 0 1-.8-1.4l1.6-2.4v-3.9a5.8 5.8 0 0 1 4.4-5.6A1.4 1.4 0 0 1 12 3.2zM9.7 19.1h4.6a2.4 2.4 0 0 1-4.6 0z',
  },
  people: {
    fill:
      circle(8.6, 8.4, 3.2) +
      circle(16.6, 9.2, 2.6) +
      'M2.6 17.6c0-2.7 2.7-4.5 6-4.5s6 1.8 6 4.5c0 .8-.6 1.3-1.4 1.3H4c-.8 0-1.4-.5-1.4-1.3zM16.2 18.9H20c.8 0 1.4-.5 1.4-1.2 0-2.3-2.2-3.8-5-3.8-.6 0-1.2.1-1.8.2a5.3 5.3 0 0 1 1.6 4.8z',
  },
  return: { line: 'M20 5.5v5a3.5 3.5 0 0 1-3.5 3.5H4.5M9.5 9l-5 5 5 5' },
  ticked: { fill: circle(12, 12, 9.3) + 'M7.3 12.9l1.3-1.3 2.3 2.3 4.9-5.3 1.4 1.2-6.2 6.8z' },
} satisfies Record<string, IconDrawing>;
