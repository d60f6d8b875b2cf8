import { connectBroker } from '#/platform/connections/broker';
import { MqttEntity } from './MqttEntity';

jest.mock('#/features/sysConfig', () => ({ getSysConfigValueByKey: () => '' }));
jest.mock('#/platform/device/device', () => ({ device: { os: 'ios' } }));
jest.mock('#/platform/connections/broker', () => ({
  connectBroker: jest.fn(async () => ({ connected: true, end: jest.fn() })),
}));

test('clearing ends the connection, also one that is just opening', async () => {
  const entity = new MqttEntity();
  await entity.init();
  const opening = entity.init();
  entity.clearMqttEntity();
  await opening;
  const clients = await Promise.all(jest.mocked(connectBroker).mock.results.map(({ value }) => value));
  expect(clients.map(({ end }) => end.mock.calls.length)).toEqual([1, 1]);
  expect(entity.getClient()).toBeUndefined();
  expect(new MqttEntity()).not.toBe(entity);
});
