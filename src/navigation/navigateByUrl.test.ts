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
  ['https://shop.kestro.example/livegather', ['liveGather', {}]],
  ['https://shop.kestro.example/productlist?id=15', ['productList', { gatherId: '15' }]],
  ['https://shop.kestro.example/articledetail?id=15', ['ArticleDetail', { ID: '15' }]],
  ['https://shop.kestro.example/videodetail?id=15', ['VideoDetail', { ID: '15' }]],
  ['https://shop.kestro.example/halldetail?id=15', ['HallDetailScreen', { CurrentID: '15' }]],
  ['https://shop.kestro.example/livedetail?id=15', ['LiveDetail', { ID: '15' }]],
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
