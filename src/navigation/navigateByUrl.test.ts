import { buildConfig } from '#/config/buildConfig';
import { navigateByUrl } from './navigateByUrl';
import { toNavigate } from './navigation';

jest.mock('./navigation');

beforeEach(() => {
  jest.clearAllMocks();
  buildConfig.H5_PREFIX = 'https://shop.kestro.example';
});

const webPage = (uri: string) => ['webview', { source: { uri } }];

test.each([
  ['https://shop.kestro.example/selfdetail?id=15', ['productDetailSelf', { itemId: '15' }]],
  ['https://shop.kestro.example/bijiasearch?id=15', ['bijiaSearch', {}]],
  ['http://shop.kestro.example/selfdetail?id=15', webPage('http://shop.kestro.example/selfdetail?id=15')],
  ['https://other.example/selfdetail?id=15', webPage('https://other.example/selfdetail?id=15')],
])('%s opens %j', (address, target) => {
  navigateByUrl(address);
  expect(toNavigate).toHaveBeenCalledWith(...target);
});

test.each(['no address', 'https://localhost/selfdetail', 'javascript:alert("https://shop.kestro.example")//'])(
  '%s opens nothing',
  (text) => {
    navigateByUrl(text);
    expect(toNavigate).not.toHaveBeenCalled();
  },
);
