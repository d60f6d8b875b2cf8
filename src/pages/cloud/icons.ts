import { circle, type IconDrawing } from '#/assets/drawing';
import { icons } from '#/assets/icons';
import { cloudIcons } from '#/features/cloudFiles';

const arrows = { line: 'M8 4.5v11M4.8 7.6 8 4.4l3.2 3.2M16 19.5v-11M12.8 16.4l3.2 3.2 3.2-3.2' };

export const tabIcons = {
  home: { normal: icons.home, selected: icons['home-filled'] },
  files: { normal: { line: cloudIcons.folder.fill }, selected: cloudIcons.folder },
  transfers: { normal: arrows, selected: arrows },
  account: { normal: icons.person, selected: icons['person-filled'] },
} satisfies Record<string, Record<'normal' | 'selected', IconDrawing>>;

export const pageIcons = {
  drive: { line: 'M7 18.5a4.5 4.5 0 0 1-.6-9A6 6 0 0 1 18 10.2a4.2 4.2 0 0 1-.5 8.3z' },
  speed: { line: 'M4.5 17.5a8.5 8.5 0 1 1 15 0M12 13.5l4-4.5' + circle(12, 14, 1.2) },
  play: { line: circle(12, 12, 8.5), fill: 'M10 8.6v6.8l5.4-3.4z' },
  sendFile: { line: 'M12 15.5V4.8M8 8.6l4-4 4 4M4.5 14.5v3a2.2 2.2 0 0 0 2.2 2.2h10.6a2.2 2.2 0 0 0 2.2-2.2v-3' },
} satisfies Record<string, IconDrawing>;
