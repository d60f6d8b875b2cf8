import { mediaOf } from './mediaOf';

const pictures = (...addresses: unknown[]) => JSON.stringify(addresses.map((u) => ({ u })));

test.each([
  [
    'videos first',
    { video: 'a.mp4,b.M3U8', medias: pictures('c.jpg', 'd.PNG') },
    ['a.mp4', 'b.M3U8', 'c.jpg', 'd.PNG'],
  ],
  ['no videos', { video: '', medias: pictures('c.jpeg') }, ['c.jpeg']],
  ['other kinds and empty entries', { video: '.mp4,', medias: pictures('c.webp', null, 'd.jpg?x=1') }, []],
  ['pictures that are no list', { medias: '{"u":"c.jpg"}' }, []],
  ['nothing', {}, []],
])('media of a product with %s', (_, product, expected) => {
  expect(mediaOf(product)).toEqual(expected);
});
