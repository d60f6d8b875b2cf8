import { main } from './endpoint';

export const getUserMessageStat = main('/UserHandler/GetUserMessageStat');
export const getChatUserSign = main('/UserHandler/GetChatUserSign');
