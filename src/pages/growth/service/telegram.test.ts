import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { isIPhone } from '#/utils/app/screen';
import { handleGoToTelegram } from './telegram';

jest.mock('#/platform/connections/links', () => ({ canOpenAddress: jest.fn(), openAddress: jest.fn() }));
jest.mock('#/utils/app/screen', () => ({ isIPhone: jest.fn() }));

const WEB = 'https://t.me/kestro%3Fx%3D1';

test.each([
  ['an iPhone with Telegram', true, true, 'tg://resolve?domain=kestro%3Fx%3D1'],
  ['an iPhone without it', true, false, WEB],
  ['an Android phone with it', false, true, WEB],
])('%s gets the right link, and no error if that cannot be opened', async (_phone, isApple, isInstalled, link) => {
  jest.mocked(isIPhone).mockReturnValue(isApple);
  jest.mocked(canOpenAddress).mockResolvedValue(isInstalled);
  jest.mocked(openAddress).mockReset().mockRejectedValue(new Error('no browser'));
  await handleGoToTelegram('kestro?x=1');
  expect(openAddress).toHaveBeenCalledWith(link);
});
