import { Linking } from 'react-native';
import type * as real from './outsideShop';

// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { openOutsideShop } = jest.requireActual<typeof real>('./outsideShop.ts');

type Page = real.OutsideShopPage;

/** The address that opens for a page, on a phone that refuses all schemes but these. */
async function addressOn(schemes: string[], page: Page) {
  const open = jest.spyOn(Linking, 'openURL').mockImplementation(async (address) => {
    if (!schemes.includes(address.split(':', 1)[0]!)) throw new Error(`Unable to open URL: ${address}`);
  });
  await openOutsideShop(page);
  return open.mock.lastCall?.[0];
}

const link = (url: string): Page => ({ type: 'url', payload: { url } });
const permission = 'https://oauth.m.taobao.com/authorize?redirect_uri=https://a.example/';
const ownPage = 'https://a.example/?to=https://item.taobao.com/';

test.each<[Page, string, string]>([
  [
    { type: 'shop', payload: { shopId: '58' } },
    'taobao://shop.m.taobao.com/shop/shop_index.htm?shop_id=58',
    'https://shop.m.taobao.com/shop/shop_index.htm?shop_id=58',
  ],
  [
    { type: 'detail', payload: { itemId: '63' } },
    'taobao://item.taobao.com/item.htm?id=63',
    'https://item.taobao.com/item.htm?id=63',
  ],
  [link('http://s.click.taobao.com/t?e=1'), 'taobao://s.click.taobao.com/t?e=1', 'http://s.click.taobao.com/t?e=1'],
  [link('//s.click.taobao.com/t?e=1'), 'taobao://s.click.taobao.com/t?e=1', 'https://s.click.taobao.com/t?e=1'],
  [link(permission), permission, permission],
  [link(ownPage), ownPage, ownPage],
])("%j opens %s, or %s on a phone without the shop's app", async (page, inApp, inBrowser) => {
  expect(await addressOn(['taobao', 'https', 'http'], page)).toBe(inApp);
  expect(await addressOn(['https', 'http'], page)).toBe(inBrowser);
});

test('a link that the phone refuses fails, so that the user is told', async () => {
  await expect(addressOn(['taobao', 'https'], link('unknown://a'))).rejects.toThrow('Unable to open');
});
