/** Levels of the shop service: 11 an ordinary member, from 21 a shop owner. */
export const vip = ({ level }: { level?: number }) => !!level && level !== 11;
