import { isRootPage, readPageMessage, readRoute } from './pageMessage';

test.each([
  ['ArticleDetail?ID=12&CategoryID=3', 'ArticleDetail', { ID: '12', CategoryID: '3' }],
  ['HomeMy', 'HomeMy', {}],
  [undefined, '', {}],
  ['a?b=1?c=2', 'a', { b: '1' }],
  ['a?id=1&id=2&source[uri]=x%20y', 'a', { id: ['1', '2'], source: { uri: 'x y' } }],
  ['a?__proto__[isLogin]=1&constructor[prototype][isLogin]=1&id=1', 'a', { id: '1' }],
])('the address %s opens %s with %j', (url, name, params) => {
  expect(readRoute(url)).toEqual({ name, params });
  expect({}).not.toHaveProperty('isLogin');
});

test('only a command with a payload is a message', () => {
  expect(readPageMessage('{"command":"onCid","payload":{}}')).toEqual({ command: 'onCid', payload: {} });
  expect(readPageMessage('{"command":"changeUrl","payload":"https://a/"}')?.payload).toBe('https://a/');
  for (const text of [
    '',
    'hello',
    '[]',
    '{"command":"onCid"}',
    '{"command":"onCid","payload":null}',
    '{"payload":{}}',
  ]) {
    expect(readPageMessage(text)).toBeUndefined();
  }
});

test.each([
  ['https://a.example/', true],
  ['https://a.example/boxes?from=app', true],
  ['https://a.example/boxes', false],
  ['https://a.example/boxes/3', false],
  ['no address', false],
])('the page %s is its root: %s', (address, isRoot) => {
  expect(isRootPage(address, 'https://a.example/boxes?from=app')).toBe(isRoot);
});
