// The icons that several families share; they are part of the first code.
import { box, circle, type IconDrawing } from './drawing';

const heart =
  'M12 20.2C8 17.3 3.2 13.6 3.2 9.2A4.9 4.9 0 0 1 8 4.2c1.7 0 3.1.8 4 2.2.9-1.4 2.3-2.2 4-2.2a4.9 4.9 0 0 1 4.8 5c0 4.4-4.8 8.1-8.8 11z';
const thumb =
  'M7.5 10.5 11 3.5a2.8 2.8 0 0 1 2.8 3.2l-.4 2.8h5.2a2 2 0 0 1 2 2.4l-1.4 7a2 2 0 0 1-2 1.6H5a1.5 1.5 0 0 1-1.5-1.5v-7A1.5 1.5 0 0 1 5 10.5z';
const star = 'M12 3.6l2.6 5.3 5.9.9-4.3 4.1 1 5.9-5.2-2.8-5.2 2.8 1-5.9-4.3-4.1 5.9-.9z';
const bag = 'M6.7 8h10.6a1.8 1.8 0 0 1 1.8 1.6l.9 8.9a2 2 0 0 1-2 2.2H6a2 2 0 0 1-2-2.2l.9-8.9A1.8 1.8 0 0 1 6.7 8z';
const bagHandle = 'M8.5 8V7a3.5 3.5 0 0 1 7 0v1';
const screen = box(3, 4, 18, 16.5, 4);
const head = circle(12, 7.5, 4);
const house =
  'M10.2 3.9 4.2 8.6A3 3 0 0 0 3 11v6.5A3 3 0 0 0 6 20.5h12a3 3 0 0 0 3-3V11a3 3 0 0 0-1.2-2.4l-6-4.7a3 3 0 0 0-3.6 0z';
const shoulders = 'M4 18.3c0-3.2 3.6-4.9 8-4.9s8 1.7 8 4.9c0 1.4-1 2.3-2.4 2.3H6.4C5 20.6 4 19.7 4 18.3z';
const bubble =
  'M12 4.2c5 0 9 3.3 9 7.5s-4 7.5-9 7.5a10.6 10.6 0 0 1-3.2-.5l-3.7 1.5a.6.6 0 0 1-.8-.7l.6-3A6.9 6.9 0 0 1 3 11.7c0-4.2 4-7.5 9-7.5z';
const shareArrow = 'M13 4.5l7.5 6.7L13 18v-3.8c-4.4 0-7.3 1.3-9.5 4.3.4-5.7 3.6-9.6 9.5-10.2z';
const padlock = box(4.5, 10.5, 15, 10, 2.5) + 'M12 14.5v2';
const playTriangle = 'M10 8.9v6.2a.8.8 0 0 0 1.2.7l5-3.1a.8.8 0 0 0 0-1.4l-5-3.1a.8.8 0 0 0-1.2.7z';

const drawings = {
  // Directions
  back: { line: 'M15.5 4.5 8 12l7.5 7.5' },
  left: { line: 'M14.5 6l-6 6 6 6' },
  right: { line: 'M9.5 6l6 6-6 6' },
  down: { line: 'M6 9.5l6 6 6-6' },
  up: { line: 'M6 14.5l6-6 6 6' },
  'double-right': { line: 'M5.5 6l6 6-6 6M12.5 6l6 6-6 6' },

  // Actions
  close: { line: 'M6 6l12 12M18 6 6 18' },
  'close-circle': {
    fill:
      circle(12, 12, 9) +
      'M9.5 8.3 8.3 9.5l2.5 2.5-2.5 2.5 1.2 1.2 2.5-2.5 2.5 2.5 1.2-1.2-2.5-2.5 2.5-2.5-1.2-1.2-2.5 2.5z',
  },
  check: { line: 'M5 12.6l4.6 4.6L19 7.5' },
  plus: { line: 'M12 5v14M5 12h14' },
  question: {
    line: circle(12, 12, 8.8) + 'M9.3 9.6a2.7 2.7 0 1 1 4 2.4c-.9.5-1.3 1-1.3 1.9',
    fill: circle(12, 16.6, 1.1),
  },
  minus: { line: 'M5 12h14' },
  menu: { line: 'M4 6h16M4 12h16M4 18h16' },
  more: { fill: circle(5, 12, 2) + circle(12, 12, 2) + circle(19, 12, 2) },
  search: { line: circle(10.8, 10.8, 6.8) + 'M15.8 15.8 20.5 20.5' },
  scan: {
    line: 'M8 3.8H6.3a2.5 2.5 0 0 0-2.5 2.5V8M16 3.8h1.7a2.5 2.5 0 0 1 2.5 2.5V8M20.2 16v1.7a2.5 2.5 0 0 1-2.5 2.5H16M8 20.2H6.3a2.5 2.5 0 0 1-2.5-2.5V16M3.8 12h16.4',
  },
  settings: {
    line:
      'M10.3 3.4a3.4 3.4 0 0 1 3.4 0l4.8 2.8a3.4 3.4 0 0 1 1.7 2.9v5.8a3.4 3.4 0 0 1-1.7 2.9l-4.8 2.8a3.4 3.4 0 0 1-3.4 0l-4.8-2.8a3.4 3.4 0 0 1-1.7-2.9V9.1a3.4 3.4 0 0 1 1.7-2.9z' +
      circle(12, 12, 3),
  },
  share: { line: shareArrow },
  'share-filled': { line: shareArrow, fill: shareArrow },
  copy: { line: box(8.5, 8.5, 12, 12, 2.5) + 'M15.5 5.5A2 2 0 0 0 13.5 3.5H6A2.5 2.5 0 0 0 3.5 6v7.5a2 2 0 0 0 2 2' },
  delete: {
    line: 'M4 6.5h16M9 6.3V5a1.5 1.5 0 0 1 1.5-1.5h3A1.5 1.5 0 0 1 15 5v1.3M5.8 6.5l.8 11.6a2.5 2.5 0 0 0 2.5 2.4h5.8a2.5 2.5 0 0 0 2.5-2.4l.8-11.6M10 11v5M14 11v5',
  },
  refresh: { line: 'M19.7 9.5A8.2 8.2 0 1 0 20.2 12M20.3 4.8v4.7h-4.7' },
  link: {
    line: 'M10.2 13.8a3.9 3.9 0 0 0 5.5 0l3.5-3.5a3.9 3.9 0 0 0-5.5-5.5l-1.2 1.2M13.8 10.2a3.9 3.9 0 0 0-5.5 0l-3.5 3.5a3.9 3.9 0 0 0 5.5 5.5l1.2-1.2',
  },
  report: {
    line: 'M12 9.5v4M10.1 4.8a2.2 2.2 0 0 1 3.8 0l6.6 11.6a2.2 2.2 0 0 1-1.9 3.3H5.4a2.2 2.2 0 0 1-1.9-3.3z',
    fill: circle(12, 16.4, 1.1),
  },

  // Choices
  'radio-button-checked': { line: circle(12, 12, 8.5), fill: circle(12, 12, 4.3) },
  'radio-button-unchecked': { line: circle(12, 12, 8.5) },
  'check-box': { line: box(3.8, 3.8, 16.4, 16.4, 4) + 'M8 12.3l2.9 2.9 5.3-5.9' },
  'check-box-empty': { line: box(3.8, 3.8, 16.4, 16.4, 4) },

  // Things
  cart: {
    line: 'M3 4h2.3l2.2 10.4a1.6 1.6 0 0 0 1.6 1.3h8.3a1.6 1.6 0 0 0 1.6-1.2l1.7-7H6.1',
    fill: circle(9.5, 19.4, 1.5) + circle(17, 19.4, 1.5),
  },
  camera: {
    line:
      'M8.4 6.5l.9-1.5a2 2 0 0 1 1.7-1h2a2 2 0 0 1 1.7 1l.9 1.5H18a3 3 0 0 1 3 3V17a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V9.5a3 3 0 0 1 3-3z' +
      circle(12, 13, 3.6),
  },
  image: {
    line:
      box(3, 4, 18, 16, 3) +
      circle(8.5, 9.3, 1.6) +
      'M3.5 17.5l4.3-4a2 2 0 0 1 2.7 0l2.5 2.3 2-1.9a2 2 0 0 1 2.7 0l3.1 2.8',
  },
  eye: {
    line: 'M2.8 12C4.8 8 8.1 5.8 12 5.8S19.2 8 21.2 12C19.2 16 15.9 18.2 12 18.2S4.8 16 2.8 12z' + circle(12, 12, 2.9),
  },
  'eye-closed': { line: 'M3 9.5c2.1 3 5.3 4.7 9 4.7s6.9-1.7 9-4.7M12 14.2v3.6M6.6 12.8l-1.8 3M17.4 12.8l1.8 3' },
  envelope: { line: box(3, 5, 18, 14.5, 3) + 'M4 7l6.6 5.1a2.3 2.3 0 0 0 2.8 0L20 7' },
  lock: { line: padlock + 'M8 10.5v-3a4 4 0 0 1 8 0v3' },
  'lock-open': { line: padlock + 'M8 10.5v-3a4 4 0 0 1 7.8-1.3' },
  phone: {
    line: 'M8.4 4.1 6.3 4.6A2.7 2.7 0 0 0 4.2 7.5 14 14 0 0 0 16.5 19.8a2.7 2.7 0 0 0 2.9-2.1l.5-2.1a1.5 1.5 0 0 0-.9-1.7l-2.7-1.1a1.5 1.5 0 0 0-1.7.4l-1 1.2a10.5 10.5 0 0 1-4-4l1.2-1a1.5 1.5 0 0 0 .4-1.7L10.1 5a1.5 1.5 0 0 0-1.7-.9z',
  },
  chat: { line: bubble },
  'chat-filled': { fill: bubble + circle(8, 11.7, 1.1) + circle(12, 11.7, 1.1) + circle(16, 11.7, 1.1) },
  'thumb-up': { line: thumb + 'M7.5 10.5v10' },
  'thumb-up-filled': { line: thumb, fill: thumb },
  'thumb-down': {
    line: 'M7.5 13.5 11 20.5a2.8 2.8 0 0 0 2.8-3.2l-.4-2.8h5.2a2 2 0 0 0 2-2.4l-1.4-7a2 2 0 0 0-2-1.6H5A1.5 1.5 0 0 0 3.5 5v7A1.5 1.5 0 0 0 5 13.5zM7.5 13.5v-10',
  },
  star: { line: star },
  'star-filled': { line: star, fill: star },
  pencil: { line: 'M4 20l1-4.6L15.7 4.7a2.1 2.1 0 0 1 3 0l.6.6a2.1 2.1 0 0 1 0 3L8.6 19zM14 6.5l3.5 3.5M13.5 20H20' },
  heart: { line: heart },
  'heart-filled': { fill: heart },
  play: { fill: 'M7 5.3v13.4a1.5 1.5 0 0 0 2.3 1.3l10.4-6.7a1.5 1.5 0 0 0 0-2.6L9.3 4A1.5 1.5 0 0 0 7 5.3z' },
  pause: { fill: box(6, 4.5, 4.2, 15, 1.3) + box(13.8, 4.5, 4.2, 15, 1.3) },

  // Home tabs, each with its selected form
  home: { line: house + 'M9 16.5h6' },
  'home-filled': { line: house, fill: house + box(8.1, 15.6, 7.8, 1.8, 0.9) },
  'short-video': { line: screen, fill: playTriangle },
  'short-video-filled': { line: screen, fill: screen + playTriangle },
  hall: { line: screen + 'M3 9.5h18M9 4 7.2 9.5M15.4 4 13.6 9.5' },
  'hall-filled': { line: screen, fill: screen + 'M3.9 8.6H6.5L7.7 5h1.9L8.4 8.6h4.5L14.1 5H16l-1.2 3.6h5.3v1.8H3.9z' },
  mall: { line: bag + bagHandle + 'M8.8 12a3.3 3.3 0 0 0 6.4 0' },
  'mall-filled': {
    line: bag + bagHandle,
    fill: bag + 'M8.7 11.1a.9.9 0 0 1 1 .7 2.4 2.4 0 0 0 4.6 0 .9.9 0 0 1 1.7.5 4.2 4.2 0 0 1-8 0 .9.9 0 0 1 .7-1.2z',
  },
  person: { line: head + shoulders },
  'person-filled': { line: head + shoulders, fill: head + shoulders },

  // Other companies' services, as people know them from their buttons
  wechat: {
    fill:
      'M16.4 8.9A7.2 6.2 0 1 0 4.4 13.8L3.7 16.4 6.7 15A7.2 6.2 0 0 0 8.9 15.4 6.9 6 0 0 1 16.4 8.9z' +
      'M17.8 19.5A5.8 4.9 0 1 1 19.7 18.5L20.3 20.6z' +
      circle(6.8, 7.5, 0.95) +
      circle(11.6, 7.5, 0.95) +
      circle(13.9, 13.5, 0.8) +
      circle(17.7, 13.5, 0.8),
  },
  'alipay-square': {
    line:
      box(3, 3, 18, 18, 4) + 'M7.8 8.3h8.4M12 5.8v5.2M8.6 11h6.6c-.9 3-3.6 5.4-7.8 6.4M9.4 13c1.7 2.3 4 3.7 7.4 4.5',
  },
  paypal: {
    fill:
      'M8 2.8h6.2c3 0 4.7 1.7 4.2 4.6-.6 3.5-2.9 5-6.2 5H9.8L8.8 18H4.9a.6.6 0 0 1-.6-.7L6.7 3.9A1.3 1.3 0 0 1 8 2.8z' +
      'M20 7.9c.6.8.8 1.9.6 3.2-.6 3.3-2.8 4.7-5.8 4.7h-1.5l-.8 4.7a.9.9 0 0 1-.9.7H8.4a.5.5 0 0 1-.5-.6l.2-1.2h1.9L11 13.8h1.4c3.9 0 6.7-1.9 7.6-5.9z',
  },
} satisfies Record<string, IconDrawing>;

export type IconName = keyof typeof drawings;
export const icons: Record<IconName, IconDrawing> = drawings;
