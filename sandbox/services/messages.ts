import { main } from '../service';

main('/UserHandler/GetUserMessageStat', ({ user }) => ({ Data: user.messageStats }));
main('/UserHandler/GetChatUserSign', ({ user: { info } }) => ({
  Data: { ChatUserID: info.ChatUserID, ChatUserSign: Buffer.from(info.ChatUserID).toString('base64url') },
}));
main('/UserHandler/UpdateJgID', () => ({}));
