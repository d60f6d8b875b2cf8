import { readNewCard } from './newCard';

const validCard = {
  bank: { code: '0104', name: '中國銀行' },
  name: '林曉彤',
  phone: '13812345678',
  card: '6217'.repeat(4),
};

test.each([
  [{ bank: undefined }, '請選擇銀行'],
  [{ name: '  ' }, '持卡人姓名不能為空'],
  [{ phone: '' }, '手機號不能為空'],
  [{ phone: '12812345678' }, '請輸入正確的手機號'],
  [{ card: '' }, '銀行卡號不能為空'],
  [{ card: '123456789012' }, '請輸入正確的銀行卡號'],
  [{ card: '6217 6217 6217 6217' }, '請輸入正確的銀行卡號'],
])('a card with %o is refused: %s', (change, fault) => {
  expect(readNewCard({ ...validCard, ...change })).toEqual({ fault });
});

test('spaces around the entries are not sent', () => {
  const form = { ...validCard, name: ' 林曉彤 ', phone: ' 13812345678 ', card: ` ${validCard.card} ` };
  expect(readNewCard(form).body).toEqual({
    BankCode: '0104',
    BankName: '中國銀行',
    Card: validCard.card,
    Name: '林曉彤',
    Phone: '13812345678',
  });
});
