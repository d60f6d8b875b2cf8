import type { AddressForm } from '#/features/addresses';
import { toVerTips } from './receiverForm';

const NAME_TIP = '收貨人長度為2-25個字符，不能包含非法字符';
const ADDRESS_TIP = '詳細地址要在5-120個字符之間，不能包含非法字符';
const complete = { name: '林曉彤', phonenum: '61234567', regionId: 810102, address: '正街三號樓' };

test.each<[Partial<AddressForm>, string | undefined]>([
  [{}, undefined],
  [{ name: '', phonenum: '', regionId: undefined, address: '' }, '收貨人不能為空'],
  [{ name: '林', phonenum: '' }, NAME_TIP],
  [{ name: '林'.repeat(25) }, undefined],
  [{ name: '林'.repeat(26) }, NAME_TIP],
  [{ name: '林曉彤😀' }, NAME_TIP],
  // Rare characters are refused like emoji.
  [{ name: '𠮷田太郎' }, NAME_TIP],
  [{ phonenum: '', regionId: undefined }, '手機號不能為空'],
  [{ phonenum: '-' }, undefined],
  [{ regionId: undefined, address: '' }, '請選擇正確的地區'],
  [{ address: '正街三號' }, ADDRESS_TIP],
  [{ address: '街'.repeat(120) }, undefined],
  [{ address: '街'.repeat(121) }, ADDRESS_TIP],
  [{ address: '正街三號→二樓' }, ADDRESS_TIP],
])('the tip for an address with %j', (changes, text) => {
  expect(toVerTips({ ...complete, ...changes })?.text).toBe(text);
});
