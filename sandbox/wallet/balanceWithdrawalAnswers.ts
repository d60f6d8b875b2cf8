import { listed, main, nextID, refuse, timeText } from '../service';
import { book } from './ledger';

main('/UserHandler/GetBank', ({ body, user }) => listed(user.wallet.banks, body));
main('/UserHandler/CreateBank', ({ body: { BankCode, BankName, Card }, user: { wallet } }) => {
  if (wallet.banks.some((bank) => bank.Card === Card)) refuse(1001, '此銀行卡已綁定');
  wallet.banks.push({ ID: nextID(wallet.banks), BankCode, BankName, Card });
  return {};
});
main('/UserHandler/DeleteBank', ({ body, user: { wallet } }) => {
  wallet.banks = wallet.banks.filter(({ ID }) => ID !== body.ID);
  return {};
});

main('/UserHandler/GetAddress', ({ body, user }) => listed(user.wallet.addresses, body));
main('/UserHandler/CreateAddress', ({ body: { Address, Chain }, user: { wallet }, world }) => {
  wallet.addresses.push({
    ID: nextID(wallet.addresses),
    Address,
    Chain,
    CreatedAt: timeText(world.now()),
  });
  return {};
});
main('/UserHandler/DeleteAddress', ({ body, user: { wallet } }) => {
  wallet.addresses = wallet.addresses.filter(({ ID }) => ID !== body.ID);
  return {};
});

main('/UserHandler/Withdraw', ({ body, user, world }) => {
  const { wallet } = user;
  const target =
    body.Kind === 1
      ? wallet.addresses.find(({ ID }) => ID === body.UserAddressID)
      : wallet.banks.find(({ ID }) => ID === body.UserBankID);
  if (!target) refuse(1001, '請選擇提現賬戶');
  book(world, user, { asset: 'Amount', amount: -body.Amount, kind: 'Withdraw', remark: '提現' });
  wallet.withdrawals.unshift({
    ID: nextID(wallet.withdrawals),
    Address: 'Address' in target ? target.Address : '',
    Amount: body.Amount,
    Status: 1,
    CreatedAt: timeText(world.now()),
  });
  return {};
});
main('/UserHandler/GetWithdraw', ({ body, user }) => listed(user.wallet.withdrawals, body));
