import { box, circle, type IconDrawing } from '#/assets/drawing';

const head = circle(9.5, 8, 3.6);
const shoulders = 'M3 18.4c0-2.9 2.9-4.5 6.5-4.5s6.5 1.6 6.5 4.5c0 1.2-.8 2.1-2.1 2.1H5.1C3.8 20.5 3 19.6 3 18.4z';

export const partner: IconDrawing = {
  line: `${head}${shoulders}M18 4.5l.9 1.9 2.1.3-1.5 1.4.4 2.1-1.9-1-1.9 1 .4-2.1L15 6.7l2.1-.3z`,
};
export const follow: IconDrawing = { line: `${head}${shoulders}M18.5 6.5v5M16 9h5` };
export const upload: IconDrawing = { line: `${box(3, 5, 18, 14, 3)}M12 15.5v-7M9 11.2l3-3 3 3` };
export const gift: IconDrawing = {
  line: `${box(3.5, 8, 17, 4, 1.2)}M5 12v6.5a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V12M12 8v12.5M12 8C9 8 7 7 7 5.3A1.9 1.9 0 0 1 9 3.5c1.7 0 2.7 2 3 4.5.3-2.5 1.3-4.5 3-4.5a1.9 1.9 0 0 1 2 1.8C17 7 15 8 12 8z`,
};
export const coin: IconDrawing = { line: `${circle(12, 12, 8.8)}M8.8 7.5 12 11.8l3.2-4.3M12 11.8v5M9 12.5h6M9 15h6` };
export const live: IconDrawing = {
  line: `${circle(12, 12, 2.4)}M7.8 16.2a6 6 0 0 1 0-8.4M16.2 7.8a6 6 0 0 1 0 8.4M5 19a9.9 9.9 0 0 1 0-14M19 5a9.9 9.9 0 0 1 0 14`,
};
