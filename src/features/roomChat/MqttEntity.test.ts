import { connectBroker } from '#/platform/connections/broker';
import { MqttEntity } from './MqttEntity';

jest.mock('#/features/sysConfig', () => ({ getSysConfigValueByKey: () => '' }));
jest.mock('#/platform/device/device', () => ({ device: { os: 'ios' } }));
jest.mock('#/platform/connections/broker', () => ({ connectBroker: jest.fn() }));

test.each(['open', 'opening'])('clearing ends an %s connection and the singleton', async (state) => {
  const end = jest.fn();
  jest.mocked(connectBroker).mockResolvedValue({ connected: true, end } as never);
  const entity = new MqttEntity();
  const opening = entity.init();
  if (state === 'open') await opening;
  entity.clearMqttEntity();
  await opening;
  expect(end).toHaveBeenCalledTimes(1);
  expect(entity.getClient()).toBeUndefined();
  expect(new MqttEntity()).not.toBe(entity);
});
