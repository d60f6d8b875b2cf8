import { push, type PushNotification } from '#/platform/connections/push';
import { onClearAllNotifications, onRemoteNotification, onRemoveNotificationListener } from './pushNotifications';

const mockListeners = new Set<(notification: Partial<PushNotification>) => void>();

jest.mock('#/platform/connections/push', () => ({
  push: { remove: jest.fn(), removeAll: jest.fn() },
  onPush(listener: (notification: Partial<PushNotification>) => void) {
    // As in the service, a listener that is added twice is called twice.
    const subscription: typeof listener = (notification) => listener(notification);
    mockListeners.add(subscription);
    return () => mockListeners.delete(subscription);
  },
}));

const arrive = (notification: Partial<PushNotification>) => mockListeners.forEach((listener) => listener(notification));

test('a listener hears notifications once each until it is removed, and notifications can be removed', () => {
  const listener = jest.fn();
  onRemoteNotification(listener);
  onRemoteNotification(listener);
  arrive({ messageID: '1' });
  onRemoveNotificationListener({ type: 2, messageID: '1' });
  expect(push.remove).toHaveBeenCalledWith('1');
  void onClearAllNotifications({ type: 2 });
  void onClearAllNotifications();
  expect(push.removeAll).toHaveBeenCalledTimes(1);
  arrive({ messageID: '2' });
  onRemoveNotificationListener({ callback: listener });
  arrive({ messageID: '3' });
  expect(listener.mock.calls.map(([{ messageID }]) => messageID)).toEqual(['1', '2']);
});
