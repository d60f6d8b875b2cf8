import { toPictureSource } from './pictureSource';

test.each([
  ['//cdn.example.com/a.jpg', 'https://cdn.example.com/a.jpg'],
  ['https://cdn.example.com/a.jpg', 'https://cdn.example.com/a.jpg'],
  ['//proxy.example.com/?from=http://b', '//proxy.example.com/?from=http://b'],
  ['file:///data/a.jpg', 'file:///data/a.jpg'],
  ['data:image/png;base64,AAAA', 'data:image/png;base64,AAAA'],
  ['content://media/1', 'content://media/1'],
])('only an address without any "http" or scheme gets "https:", so %s is loaded from %s', (src, uri) => {
  expect(toPictureSource(src)).toEqual({ uri });
});
