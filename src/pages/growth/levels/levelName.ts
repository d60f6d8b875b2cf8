export const HIGHEST_LEVEL = 30;

/** What a partner level is called; 0 is everybody's. */
export const levelName = (level = 0) => (level ? `${level}级合伙人` : '普通用戶');
