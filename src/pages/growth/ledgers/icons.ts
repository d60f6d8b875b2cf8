import type { IconDrawing } from '#/assets/drawing';

export const rise: IconDrawing = { line: 'M12 20V4.5M5.5 11 12 4.5l6.5 6.5' };
