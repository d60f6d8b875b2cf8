import { isSelfMedia, selfMediaBlocks } from './contentItem';

const EMPTY = { content: '', remoteUrl: '', remotePreviewUrl: '' };

test('an article of the block editor is known by its exact mark', () => {
  const marked = '{"isSelfMedia":true}';
  expect([marked, '{"isSelfMedia": true}', 7, {}].filter(isSelfMedia)).toEqual([marked]);
});

test('an article has blocks only if it holds a list of them', () => {
  const bodies = ['{"contentList":[null,{"type":"TEXT"}]}', '{"contentList":"text"}', '{"contentList":[}'];
  expect(bodies.map(selfMediaBlocks)).toEqual([[{ type: 'TEXT', ...EMPTY }], undefined, undefined]);
});

test('a block keeps only fields that are texts or numbers', () => {
  const blocks = [{ type: 'TEXT', content: {} }, { type: 'IMAGE', remoteUrl: 7, width: '640', height: [] }, 'text'];
  expect(selfMediaBlocks(JSON.stringify({ contentList: blocks }))).toEqual([
    { type: 'TEXT', ...EMPTY },
    { type: 'IMAGE', ...EMPTY, remoteUrl: '7', width: 640 },
    EMPTY,
  ]);
});
