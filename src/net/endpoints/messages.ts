import { main } from './endpoint';

export const getUserMessageStat = main('/UserHandler/GetUserMessageStat');
export const getUserMessage = main('/UserHandler/GetUserMessage');
export const getMessage = main('/UserHandler/GetMessage');
export const setUserMessageRead = main('/UserHandler/ReadUserMessage');
export const setDeleteSystemMessage = main('/UserHandler/DeleteUserMessage');

export const getChatUserSign = main('/UserHandler/GetChatUserSign');
export const setChatDestroyGroup = main('/UserHandler/ChatDestroyGroup');
export const setUpdateJgID = main('/UserHandler/UpdateJgID');
