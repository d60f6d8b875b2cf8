import { onSlidingSetting, readDrag } from './gestures';
import { nextEpisode } from './nextEpisode';
import { canShowSubtitles, cueAt, parseCues } from './subtitles';

test.each([
  ['to the right', { x: 190, y: 50, dx: 90, dy: 0 }, { kind: 'progress', share: 0.25 }],
  ['to the left', { x: 10, y: 50, dx: -90, dy: 89 }, { kind: 'progress', share: -0.25 }],
  ['up on the left', { x: 179, y: 50, dx: 50, dy: -50 }, { kind: 'brightness', share: 0.25 }],
  ['down on the right', { x: 181, y: 150, dx: 0, dy: 100 }, { kind: 'volume', share: -0.5 }],
  ['down the middle', { x: 180, y: 150, dx: 0, dy: 100 }, undefined],
  ['above the picture', { x: 300, y: -1, dx: 200, dy: 20 }, undefined],
  ['below the picture', { x: 300, y: 201, dx: 200, dy: 20 }, undefined],
  ['left of the picture', { x: -1, y: 50, dx: -200, dy: 20 }, undefined],
  ['right of the picture', { x: 361, y: 50, dx: 200, dy: 20 }, undefined],
])('a drag %s', (_, drag, asked) => expect(readDrag(drag, { width: 360, height: 200 })).toEqual(asked));

test.each([
  [100, 0.25, 120],
  [10, -0.25, 0],
  [60, -0.25, 30],
])('%d s plus %d of 120 s is %d s', (prev, share, moved) => expect(onSlidingSetting(prev, share, 120)).toBe(moved));

test.each([
  [3, { item: { SerialNO: 4 }, index: 2 }],
  [4, undefined],
  [9, { item: { SerialNO: 1 }, index: 0 }],
])('the episode after %d', (serialNO, next) =>
  expect(nextEpisode([{ SerialNO: 1 }, { SerialNO: 3 }, { SerialNO: 4 }], serialNO)).toEqual(next),
);

test.each([
  [
    'an SRT file with a byte order mark and a position',
    '\uFEFF1\r\n00:00:01,000 --> 00:00:02,000 X1:9\r\n一\r\n\r\n00:00:12,000 --> 00:00:14,500\r\n<i>二</i>\r\n三\r\n',
  ],
  [
    'a VTT file with a note and without hours',
    'WEBVTT\n\nNOTE x\n\n00:01.000 --> 00:02.000\n一\n\n00:12.000 --> 00:14.500 line:0\n<b>二</b>\n三\n',
  ],
])('%s: each subtitle is shown from its start to its end', (_, content) => {
  const cues = parseCues(content);
  const shown = [0.9, 1.5, 5, 12, 14.5, 14.6].map((position) => cueAt(cues, position)?.text);
  expect(shown).toEqual([undefined, '一', undefined, '二\n三', '二\n三', undefined]);
});

const CUE = '1\n00:00:02,000 --> 00:00:03,000\n&gt;&gt; 二 &amp; 3 --&gt; 4\n';

test.each<[string, Buffer, boolean]>([
  ['UTF-8', Buffer.from(`${CUE}\n${CUE}`), true],
  ['UTF-16', Buffer.from(`\uFEFF${CUE}`, 'utf16le'), false],
  ['Big5', Buffer.concat([Buffer.from(CUE), Buffer.from([0xa4, 0x40])]), false],
  ['without blank lines', Buffer.from(CUE + CUE), false],
  ['without cues', Buffer.from('字幕'), false],
])('a subtitle file: %s', (_, file, canShow) => expect(canShowSubtitles(new Uint8Array(file))).toBe(canShow));

test('subtitles are found although they are out of order, and HTML entities become their characters', () => {
  const cues = parseCues(`${CUE}\n2\n00:00:00,000 --> 00:00:01,000\n一\n`);
  expect([0.5, 2.5].map((position) => cueAt(cues, position)?.text)).toEqual(['一', '>> 二 & 3 --> 4']);
});
