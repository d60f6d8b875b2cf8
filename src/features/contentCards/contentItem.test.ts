import { isSelfMedia, selfMediaBlocks } from './contentItem';

const EMPTY = { content: '', remoteUrl: '', remotePreviewUrl: '' };

test('a body of the block editor is known by its exact mark, and read only when it holds a list', () => {
  const marked = '{"isSelfMedia":true}';
  expect([marked, '{"isSelfMedia": true}', 7, {}].filter(isSelfMedia)).toEqual([marked]);
  const bodies = ['{"contentList":[null,{"type":"TEXT"}]}', '{"contentList":"text"}', '{"contentList":[}'];
  expect(bodies.map(selfMediaBlocks)).toEqual([[{ type: 'TEXT', ...EMPTY }], undefined, undefined]);
});

test('of a block only what is text or a number counts', () => {
  const blocks = [{ type: 'TEXT', content: {} }, { type: 'IMAGE', remoteUrl: 7, width: '640', height: [] }, 'text'];
  expect(selfMediaBlocks(JSON.stringify({ contentList: blocks }))).toEqual([
    { type: 'TEXT', ...EMPTY },
    { type: 'IMAGE', ...EMPTY, remoteUrl: '7', width: 640 },
    EMPTY,
  ]);
});
