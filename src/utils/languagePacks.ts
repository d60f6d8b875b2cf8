import { chinese } from './i18n';
import englishRegions from './tables/regions.en.json';
import english from './tables/texts.en.json';

/** Texts in further languages by locale; unused as long as the app is in Traditional Chinese only. */
export const languagePacks: Record<'eng' | 'chi_tra_variant', Record<string, string>> = {
  eng: Object.assign({}, ...Object.values(english), englishRegions),
  /** Traditional Chinese with the character variants of Hong Kong and Taiwan. */
  chi_tra_variant: {
    ...chinese,
    publish: '發布',
    attention: '+ 關注',
    hasAttention: '已關注',
    guessLike: '猜你喜歡',
  },
};
