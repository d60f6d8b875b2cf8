import { circle } from '#/assets/drawing';

export const treasureIcons = {
  question: { line: circle(12, 12, 8.5) + 'M9.6 9.8a2.5 2.5 0 1 1 3.6 2.3c-.8.4-1.2.9-1.2 1.7M12 16.4v.1' },
};
