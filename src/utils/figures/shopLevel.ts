/** The level of an ordinary member of the shop service. */
export const MEMBER_LEVEL = 11;

export const vip = ({ level }: { level?: number }) => !!level && level !== MEMBER_LEVEL;

export const isShopOwner = (level: number) => level >= 21;
/** The owner of a chain of shops. */
export const isLianSuoShopOwner = (level: number) => level === 31;
export const isPartner = (level: number) => level === 32;
