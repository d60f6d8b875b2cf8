/** People and groups may be called anything, blanks too. */
export const shownName = (name = '') => name.trim() || '未命名';
