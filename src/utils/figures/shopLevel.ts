/** Level of an ordinary member in the shop service. */
export const MEMBER_LEVEL = 11;

export const isShopOwner = (level: number) => level >= 21;
/** Whether a user of the shop service owns a chain of shops. */
export const isLianSuoShopOwner = (level: number) => level === 31;
export const isPartner = (level: number) => level === 32;
