export const HIGHEST_LEVEL = 30;

/** The name of a partner level; 0 stands for users without one. */
export const levelName = (level = 0) => (level ? `${level}级合伙人` : '普通用戶');
