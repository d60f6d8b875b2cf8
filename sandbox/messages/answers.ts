import type { MessageType, UserMessage } from '#/net/contract/messages';
import { seal } from '../account/login';
import { DAY } from '../durations';
import { acknowledge, listed, main, refuse, web } from '../service';
import { dismissGroup } from './groups';
import { READ, UNREAD } from './records';

const TYPES: MessageType[] = [1, 2, 3, 4, 5];
const NO_NOTICE: UserMessage = { ID: 0, Title: '', Content: '', Status: READ };

main('/UserHandler/GetUserMessageStat', ({ user }) => ({
  Data: TYPES.map((Type) => {
    const notices = user.notices.filter((notice) => notice.Type === Type);
    return {
      Type,
      UnreadCount: notices.filter(({ Status }) => Status === UNREAD).length,
      UserMessage: notices[0] ?? NO_NOTICE,
    };
  }),
}));

main('/UserHandler/GetUserMessage', ({ body, user }) => {
  const found = user.notices.filter(
    ({ Type, RelationUser }) =>
      Type === body.Type && (!body.FansName || RelationUser?.NickName.includes(body.FansName)),
  );
  return listed(found, body);
});

main('/UserHandler/ReadUserMessage', ({ body, user }) => {
  for (const notice of user.notices) if (notice.Type === body.Type) notice.Status = READ;
  return {};
});

main('/UserHandler/DeleteUserMessage', ({ body, user }) => {
  user.notices = user.notices.filter(({ ID }) => ID !== body.ID);
  return {};
});

main('/UserHandler/GetChatUserSign', ({ user: { info, session }, world }) => ({
  Data: {
    ChatUserID: info.ChatUserID,
    ChatUserSign: seal(`chat.${info.ChatUserID}.${world.now() + 7 * DAY}.${session}`),
  },
}));

main('/UserHandler/ChatDestroyGroup', ({ body, user, world }) => {
  const { code, desc } = dismissGroup(world, user, body.GroupId);
  if (code) refuse(code, desc);
  return {};
});

web('POST /chat/media', ({ body, headers, world }) => {
  const type = headers['content-type'] ?? 'application/octet-stream';
  const key = `chat/${world.objects.size + 1}.${type.split('/')[1]}`;
  world.objects.set(key, { type, content: body });
  return { type: 'application/json', content: JSON.stringify({ url: `${world.url}/cos/${key}` }) };
});

main('/UserHandler/UpdateJgID', () => ({}));

acknowledge('/UserHandler/GetMessage');
