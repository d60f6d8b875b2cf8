import { main } from '../service';
import { seal } from './login';

const WEEK = 7 * 24 * 60 * 60 * 1000;

main('/UserHandler/GetUserMessageStat', ({ user }) => ({ Data: user.messageStats }));

main('/UserHandler/GetChatUserSign', ({ user: { info }, world }) => ({
  Data: { ChatUserID: info.ChatUserID, ChatUserSign: seal(`chat.${info.ChatUserID}.${world.now() + WEEK}`) },
}));

main('/UserHandler/UpdateJgID', () => ({}));
