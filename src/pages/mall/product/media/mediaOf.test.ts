import { mediaOf } from './mediaOf';

const pictures = (...addresses: unknown[]) => JSON.stringify(addresses.map((u) => ({ u })));

test.each([
  [
    'videos first',
    { video: 'a.mp4,b.M3U8', medias: pictures('c.jpg', 'd.PNG') },
    ['video a.mp4', 'video b.M3U8', 'picture c.jpg', 'picture d.PNG'],
  ],
  ['no videos', { video: '', medias: pictures('c.jpeg') }, ['picture c.jpeg']],
  ['other kinds and empty entries', { video: '.mp4,', medias: pictures('c.webp', null, 'd.jpg?x=1') }, []],
  ['pictures that are no list', { medias: '{"u":"c.jpg"}' }, []],
  ['nothing', {}, []],
])('media of a product with %s', (_, product, expected) => {
  const shown = mediaOf(product).map(({ address, isVideo }) => `${isVideo ? 'video' : 'picture'} ${address}`);
  expect(shown).toEqual(expected);
});
