import type { Receiver } from '#/net/contract/orders';
import { nextShopID, refuse, shop } from '../service';
import type { User } from '../world';

export const receiverOf = ({ receivers }: User, id: unknown) =>
  receivers.find((one) => one.id === Number(id)) ?? refuse(404, '地址不存在');

/** Stores the addresses, the default one first: the first that is marked as such or, if none is, the first of all. */
function keepReceivers(user: User, receivers: Receiver[]) {
  // Callers put a changed address first, so a new default replaces the old one.
  const preferred = receivers.find((one) => one.isDefault) ?? receivers[0];
  user.receivers = receivers
    .map((one): Receiver => ({ ...one, isDefault: one === preferred ? 1 : 0 }))
    .sort((a, b) => b.isDefault - a.isDefault);
}
const without = ({ receivers }: User, { id }: Receiver) => receivers.filter((one) => one.id !== id);

shop('GET /c/receivers', ({ user }) => user.receivers);
shop('POST /c/receivers', ({ body, user }) => {
  keepReceivers(user, [{ ...body, id: nextShopID(user.receivers) }, ...user.receivers]);
  return {};
});
shop('PUT /c/receivers/:id', ({ body, params, user }) => {
  const receiver = receiverOf(user, params.id);
  keepReceivers(user, [{ ...receiver, ...body }, ...without(user, receiver)]);
  return {};
});
shop('DELETE /c/receivers/:id', ({ params, user }) => {
  keepReceivers(user, without(user, receiverOf(user, params.id)));
  return {};
});
