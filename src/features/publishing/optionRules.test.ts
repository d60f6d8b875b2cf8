import { notices } from '#/utils/notices';
import { getCreateParams, getInitOptionList, getNewOptionList, type PublishOption } from './optionRules';

test('each publish option needs the one before it', () => {
  notices.showInfo = jest.fn();
  const options = (...checked: boolean[]) =>
    checked.map((isChecked, index) => ({ type: index + 1, label: '', isChecked }) as PublishOption);
  const tap = (list: PublishOption[], type: number) => getNewOptionList(list, list[type - 1]!);

  expect(tap(options(false, false, false), 2)).toEqual([]);
  expect(tap(options(true, false, false), 3)).toEqual([]);
  expect(jest.mocked(notices.showInfo).mock.calls.flat()).toEqual([
    '只有原創作品才能生成NFT商品',
    '只有生成NFT商品才能出售作品',
  ]);
  expect(tap(options(true, false, false), 2)).toEqual(options(true, true, false));
  expect(tap(options(true, true, true), 2)).toEqual(options(true, false, false));
  expect(tap(options(true, true, true), 1)).toEqual(options(false, false, false));
  expect(getCreateParams(getInitOptionList())).toEqual({ Originality: 1, CreateNft: 2, IsSell: 2 });
});
