import type { ChatAnswer, ChatEvent, ChatRequest, ImMessage } from '#/net/contract/chat';
import { isSealed } from '../account/login';
import type { Connection, User, World } from '../world';

const SIGNATURE_EXPIRED = 70001;
const notSignedIn = { code: 6014, desc: 'Not signed in' };

export function chat(connection: Connection, world: World) {
  const { socket } = connection;
  const userOf = (chatID: string | undefined) => world.users.find(({ info }) => info.ChatUserID === chatID);

  const answers: { [Call in ChatRequest['call']]?: (...args: string[]) => Omit<ChatAnswer, 'id'> } = {
    login(chatID, signature = '') {
      const [, , until, session] = signature.split('.');
      if (!isSealed(signature) || !signature.startsWith(`chat.${chatID}.`) || Number(until) < world.now()) {
        return { code: SIGNATURE_EXPIRED, desc: 'The signature has expired' };
      }
      for (const other of world.connections) {
        // Windows of one browser share a sign-in.
        if (other.path !== '/chat' || other.owner !== chatID || other.session === session) continue;
        other.owner = undefined;
        other.socket.send(JSON.stringify({ event: 'onKickedOffline', args: [] } satisfies ChatEvent));
      }
      connection.owner = chatID;
      connection.session = session;
      return { code: 0 };
    },
    logout() {
      connection.owner = undefined;
      return { code: 0 };
    },
    getTotalUnreadMessageCount() {
      const user = userOf(connection.owner);
      return user ? { code: 0, data: user.unreadChats } : notSignedIn;
    },
    getConversation(id) {
      const user = userOf(connection.owner);
      return user
        ? { code: 0, data: user.conversations.find(({ conversationID }) => conversationID === id) }
        : notSignedIn;
    },
    deleteConversation(id) {
      const user = userOf(connection.owner);
      if (!user) return notSignedIn;
      user.conversations = user.conversations.filter(({ conversationID }) => conversationID !== id);
      return { code: 0 };
    },
    // The messages themselves are kept by the apps.
    clearGroupHistoryMessage: () => (connection.owner ? { code: 0 } : notSignedIn),
  };

  socket.on('message', (bytes: Buffer) => {
    const { id, call, args }: ChatRequest = JSON.parse(bytes.toString());
    const answer = answers[call]?.(...(args as string[])) ?? { code: 6017, desc: `No call ${call}` };
    socket.send(JSON.stringify({ id, ...answer } satisfies ChatAnswer));
  });
}

export function tellChatUser(world: World, chatID: string, event: ChatEvent) {
  world.connections.forEach(({ path, owner, socket }) => {
    if (path === '/chat' && owner === chatID) socket.send(JSON.stringify(event));
  });
}

/** Delivers a text from one person to another, as if it had been typed on the sender's phone. */
export function sendChat(world: World, from: User, to: User, text: string) {
  to.unreadChats += 1;
  const message: ImMessage = {
    msgID: `${from.info.ID}-${world.now()}`,
    userID: from.info.ChatUserID,
    sender: from.info.ChatUserID,
    nickName: from.info.NickName,
    faceUrl: from.info.Portrait,
    timestamp: Math.floor(world.now() / 1000),
    elemType: 1,
    textElem: { text },
  };
  tellChatUser(world, to.info.ChatUserID, { event: 'onRecvNewMessage', args: [message] });
  tellChatUser(world, to.info.ChatUserID, { event: 'onTotalUnreadMessageCountChanged', args: [to.unreadChats] });
}
