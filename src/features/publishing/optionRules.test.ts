import { notices } from '#/utils/notices';
import { getCreateParams, getInitOptionList, getNewOptionList, type PublishOption } from './optionRules';

const TYPES = [1, 2, 3] as const;
const [ORIGINAL, NFT, FOR_SALE] = TYPES;

test('each publish option needs the one before it, and sets its field of the request', () => {
  notices.showInfo = jest.fn();
  const options = (...checked: number[]): PublishOption[] =>
    TYPES.map((type) => ({ type, label: '', isChecked: checked.includes(type) }));
  const tap = (list: PublishOption[], type: number) => getNewOptionList(list, list[type - 1]!);

  expect(tap(options(), NFT)).toEqual([]);
  expect(tap(options(ORIGINAL), FOR_SALE)).toEqual([]);
  expect(jest.mocked(notices.showInfo).mock.calls.flat()).toEqual([
    '只有原創作品才能生成NFT商品',
    '只有生成NFT商品才能出售作品',
  ]);
  expect(tap(options(ORIGINAL), NFT)).toEqual(options(ORIGINAL, NFT));
  expect(tap(options(...TYPES), NFT)).toEqual(options(ORIGINAL));
  expect(tap(options(...TYPES), ORIGINAL)).toEqual(options());
  expect(getCreateParams(options(ORIGINAL, NFT))).toEqual({ Originality: 1, CreateNft: 1, IsSell: 2 });
  expect(getCreateParams(getInitOptionList())).toEqual({ Originality: 1, CreateNft: 2, IsSell: 2 });
});
