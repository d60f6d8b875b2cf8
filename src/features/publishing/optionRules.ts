import { notices } from '#/utils/notices';

/** Kind of option: 1 original work, 2 NFT, 3 for sale. Each requires the one before it. */
type OptionType = 1 | 2 | 3;

export interface PublishOption {
  type: OptionType;
  label: string;
  isChecked: boolean;
}

export interface VisibilityScope {
  type: number;
  label: string;
  desc: string;
  isChecked: boolean;
}

const scopes = [
  { type: 1, label: '公開', desc: '所有人可見' },
  { type: 2, label: '粉絲', desc: '關註妳的人可見' },
  { type: 3, label: '好友', desc: '相互關註好友可見' },
  { type: 4, label: '僅自己可見', desc: '' },
];

/** The options when an editor opens. The editors offer only the first kind. */
export const getInitOptionList = (): PublishOption[] => [{ type: 1, label: '是否原創', isChecked: true }];

export const getInitScopeList = (): VisibilityScope[] =>
  scopes.map((scope, index) => ({ ...scope, isChecked: index === 0 }));

/** Messages for selecting an option without the one before it. */
const refusals: Partial<Record<OptionType, string>> = {
  2: '只有原創作品才能生成NFT商品',
  3: '只有生成NFT商品才能出售作品',
};

/** The options after a tap on one of them, sorted by type. If the tap is refused, tells the user and returns none. */
export function getNewOptionList(options: PublishOption[], { type, isChecked }: PublishOption): PublishOption[] {
  const list = [...options].sort((a, b) => a.type - b.type);
  if (isChecked) return list.map((option) => (option.type >= type ? { ...option, isChecked: false } : option));
  const refusal = refusals[type];
  if (refusal && !list.some((option) => option.type === type - 1 && option.isChecked)) {
    notices.showInfo(refusal);
    return [];
  }
  return list.map((option) => (option.type === type ? { ...option, isChecked: true } : option));
}

/** The fields of a publish request for the selected options: 1 yes, 2 no. */
export function getCreateParams(options: PublishOption[]) {
  const answer = (type: OptionType) => (options.some((option) => option.type === type && option.isChecked) ? 1 : 2);
  return { Originality: answer(1), CreateNft: answer(2), IsSell: answer(3) };
}
