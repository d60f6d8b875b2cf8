import { cutToBytes } from '#/platform/cutToBytes';

/** Cuts a group's name to the 30 bytes that the chat service accepts. */
export const cutGroupName = (name: string) => cutToBytes(name, 30);

/** The name to display. Names of people and groups can be blank. */
export const shownName = (name = '') => name.trim() || '未命名';

/** The message for people who have no chat ID. */
export const NOT_IN_CHATS = '該聯系人從未登錄過消息服務';
