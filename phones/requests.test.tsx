// Requests on phones, where `fetch` fails in other ways than in browsers.
import { getADInfo, postSysConfig } from '#/net/endpoints/system';
import type { Sandbox } from '../sandbox/server';

declare const services: Pick<Sandbox, 'answer'>;

jest.mock('expo-device', () => ({ ...jest.requireActual('expo-device'), modelName: 'Mi 10 至尊版' }));

test('a phone whose model has a Chinese name reaches the services, although Android refuses such headers', async () => {
  await expect(postSysConfig({ body: {} })).resolves.toMatchObject({ Code: 1000 });
});

test('an answer that breaks off counts as no answer', async () => {
  services.answer('GET /Util/UtilHandler/GetAD', undefined, { cut: true });
  const request = getADInfo({ query: { HomeOpen: 1, Limit: 1, Offset: 0 }, showError: false });
  await expect(request).rejects.toMatchObject({ status: undefined });
});
