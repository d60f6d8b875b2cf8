/** People and groups may be called anything, blanks too. */
export const shownName = (name = '') => name.trim() || '未命名';

/** Of somebody who has no chat id. */
export const NOT_IN_CHATS = '該聯系人從未登錄過消息服務';
