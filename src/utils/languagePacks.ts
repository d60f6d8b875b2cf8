import regions from './tables/callingCodes.json';
import englishRegions from './tables/regions.en.json';
import english from './tables/texts.en.json';
import texts from './tables/texts.json';

type Pack = Record<string, string>;

const join = (groups: Record<string, Pack>, regionNames: Pack): Pack =>
  Object.assign({}, ...Object.values(groups), regionNames);

const traditional = join(texts, Object.fromEntries(regions));

/** Texts in further languages by locale; unused as long as the app is in Traditional Chinese only. */
export const languagePacks = {
  eng: join(english, englishRegions),
  /** Traditional Chinese with the character variants of Hong Kong and Taiwan. */
  chi_tra_variant: {
    ...traditional,
    publish: '發布',
    attention: '+ 關注',
    hasAttention: '已關注',
    guessLike: '猜你喜歡',
  } as Pack,
};
