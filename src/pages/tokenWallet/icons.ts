import type { IconDrawing } from '#/assets/drawing';

export const tokenWalletIcons = {
  receive: {
    line: 'M12 3.5v11M7.5 10.5l4.5 4.5 4.5-4.5M4 16.5v1.5A2.5 2.5 0 0 0 6.5 20.5h11A2.5 2.5 0 0 0 20 18v-1.5',
  },
  transfer: { line: 'M4 9h15.5M15 4.5 19.5 9M20 15H4.5M9 19.5 4.5 15' },
} satisfies Record<string, IconDrawing>;
