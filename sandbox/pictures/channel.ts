import { FONT } from './lettering';

/** The background and symbol of each TV channel's logo, 200 by 200. */
const MARKS: Record<string, [ground: string, sign: string]> = {
  新聞: ['#c9302c', '<circle cx="100" cy="72" r="40"/><path d="M60 72h80M100 32q-30 40 0 80 30-40 0-80"/>'],
  電影: [
    '#2a2140',
    '<rect x="52" y="46" width="96" height="64" rx="8"/><path d="M52 66h96M70 46l-10 20M94 46l-10 20M118 46l-10 20M142 46l-10 20"/>',
  ],
  生活: ['#e88a3c', '<path d="M56 76l44-40 44 40M66 70v42h68V70M90 112V84h20v28"/>'],
  體育: [
    '#2d8a4e',
    '<circle cx="100" cy="74" r="40"/><path d="M100 58l16 12-6 18H90l-6-18zM100 34v24M62 62l22 8M138 62l-22 8M78 106l12-18M122 106l-12-18"/>',
  ],
  兒童: [
    '#f2a541',
    '<circle cx="100" cy="76" r="38"/><path d="M86 68v4M114 68v4M82 88q18 16 36 0M66 48q-14-18-24 2M134 48q14-18 24 2"/>',
  ],
  紀錄: ['#2c5f8a', '<path d="M36 112l40-66 26 42 16-24 46 48z"/><circle cx="136" cy="46" r="11"/>'],
};

export function channelLogo(name: string) {
  const [ground, sign] = MARKS[name] ?? ['#45505c', ''];
  return `<rect width="200" height="200" fill="${ground}"/><g fill="none" stroke="#fff" stroke-width="9" stroke-linejoin="round" stroke-linecap="round">${sign}</g><text x="100" y="174" text-anchor="middle" font-size="46" font-weight="900" fill="#fff" ${FONT}>${name}</text>`;
}
