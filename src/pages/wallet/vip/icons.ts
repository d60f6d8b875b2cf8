import { box, circle, type IconDrawing } from '#/assets/drawing';

/** The benefits of a membership, in display order. */
export const rights: { label: string; icon: IconDrawing }[] = [
  {
    label: '超清畫質',
    icon: { line: box(3, 5, 18, 14, 3) + 'M7 9.2v5.6M11 9.2v5.6M7 12h4M14 9.2v5.6h1a2.8 2.8 0 0 0 0-5.6z' },
  },
  {
    label: '院線新片',
    icon: { line: box(3, 9.5, 18, 10.5, 2) + 'M3.4 9.3 19.6 4.5l.9 3M8 8l2.4-1M13 6.5l2.4-1M3 13.5h18' },
  },
  {
    label: '解鎖VIP視頻',
    icon: { line: box(4.5, 10.5, 15, 10, 2.5) + 'M8 10.5v-3a4 4 0 0 1 7.8-1.3', fill: 'M10.6 13.2v4.6l3.8-2.3z' },
  },
  { label: '搶先看專屬', icon: { line: circle(12, 13, 7.5) + 'M12 9v4.2l2.6 1.7M9.5 2.8h5M18 5.6l1.6 1.6' } },
  {
    label: '身份升級',
    icon: { line: 'M5.4 17.5 3.6 8.2l4.8 3.2L12 5l3.6 6.4 4.8-3.2-1.8 9.3zM6 20.5h12' },
  },
];
