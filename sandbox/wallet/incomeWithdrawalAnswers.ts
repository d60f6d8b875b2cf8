import { acknowledge, nextShopID, refuse, shop, shopPage } from '../service';
import { createWithdrawal, feeOf, incomeOf, reviewWithdrawals, WITHDRAWAL_STATUS } from './income';

shop('GET /c/banks', ({ world }) => world.banks);
shop('GET /c/bankCard', ({ user }) => user.anchorCards);
shop('POST /c/bankCard', ({ body, user, world }) => {
  const { name: bankName } = world.banks.find(({ code }) => code === body.bankCode) ?? refuse(400, '不支援的銀行');
  if (user.anchorCards.some(({ cardId }) => cardId === body.cardId)) refuse(400, '此銀行卡已綁定');
  const id = nextShopID(user.anchorCards);
  user.anchorCards.push({ id, bankName, cardId: body.cardId });
  return {};
});
shop('DELETE /c/bankCard/:id', ({ params, user }) => {
  user.anchorCards = user.anchorCards.filter(({ id }) => id !== Number(params.id));
  return {};
});

shop('GET /c/withdraw/withdrawalFee', ({ query }) => {
  const money = Number(query.money);
  // A withdrawal deducts only `money`, fee included. The app just checks that there is a total.
  return { fee: feeOf(money), totalAmount: money + feeOf(money) };
});
shop('POST /c/withdraws/liveplayer', ({ body: { money, bankCardId }, user, world }) => {
  const card = user.anchorCards.find(({ id }) => id === bankCardId) ?? refuse(400, '請選擇銀行卡');
  if (money > incomeOf(world, user).canWithdraw) refuse(400, '可提現金額不足');
  const createdAt = new Date(world.now()).toISOString();
  user.anchorWithdrawals.unshift(createWithdrawal(card, money, WITHDRAWAL_STATUS.pending, createdAt));
  return {};
});
shop('GET /c/withdraws/liveplayer/list', ({ query, user, world }) => {
  // -1 asks for all, although failed withdrawals have that status.
  const isAsked = (status: number) => query.status === '-1' || status === Number(query.status);
  const found = reviewWithdrawals(world, user).filter(({ status }) => isAsked(status));
  return { data: shopPage(found, query) };
});

acknowledge('POST /c/withdraws', 'GET /c/withdraws', 'POST /c/withdraws/channel');
