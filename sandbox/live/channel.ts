import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import type { ChatAnswer, ClientEvents } from '#/net/contract/liveChannel';
import { shopTokenOf } from '../account/login';
import { userOf } from '../account/users';
import type { World } from '../world';
import { CLOSED, countsOf, endLive, enter, isOver, say } from './lives';
import type { Guest } from './records';
import { BANNED_WORDS } from './samples';

export const CHANNEL_PATH = '/im';

/** Opens the Socket.IO server of the live rooms, which also accepts clients of an older protocol version. */
export function openChannel(server: HttpServer, getWorld: () => World) {
  const channel = new Server(server, {
    path: CHANNEL_PATH,
    allowEIO3: true,
    serveClient: false,
    // Otherwise Socket.IO closes the connections of the server's other WebSocket services.
    destroyUpgrade: false,
  });
  channel.on('connection', (socket) => welcome(socket, getWorld()));
  // After `disconnectSockets`, clients would not reconnect as they do when the network was lost.
  return { hangUp: () => Object.values(channel.engine['clients']).forEach((client) => client.close(true)) };
}

function welcome(socket: Socket, world: World) {
  const { token, liveRoomId } = socket.handshake.query;
  const live = world.lives.find(({ id }) => id === Number(liveRoomId));
  if (!live) return void socket.emit('failureMessage', CLOSED);

  const guest = { socket, live, user: world.users.find((user) => shopTokenOf(user) === token) };
  world.guests.add(guest);
  socket.on('disconnect', () => world.guests.delete(guest));
  for (const [event, handle] of Object.entries(handlersOf(world, guest))) socket.on(event, handle);

  socket.emit('conn', countsOf(live));
  if (isOver(live)) socket.emit('failureMessage', CLOSED);
}

function handlersOf(world: World, guest: Guest): ClientEvents {
  const { socket, live, user } = guest;
  return {
    sendEnterNotice: ({ name }) => enter(world, live, name),
    getHisMessage: () => void socket.emit('history', { msgArr: live.history.map((line) => JSON.stringify(line)) }),
    giveLikeNum({ num }) {
      live.like += num;
      socket.emit('getlikeNum', { likeNum: live.like });
    },
    sendChatMessage({ message, verifyMessage }, answer) {
      const refusal = refusalOf(world, guest, verifyMessage);
      if (user && !refusal) say(world, live, user, message);
      answer(refusal ?? { state: 1 });
    },
    closeLiveRoom(_, answer) {
      if (user?.info.ID === live.userId) endLive(world, live);
      answer();
    },
  };
}

function refusalOf(world: World, { live, user }: Guest, text: string): ChatAnswer | undefined {
  if (!user) return { state: -1, reason: '請先登錄' };
  if (BANNED_WORDS.some((word) => text.includes(word))) return { state: -2, reason: '內容包含敏感詞，發送失敗' };
  const anchor = userOf(world, live.userId);
  if (user === anchor) return;
  if (live.commentType === 2 && !anchor.following.includes(user.info.ID))
    return { state: -1, reason: '只有主播關註的人可以發言' };
  if (live.commentType === 3 && !user.following.includes(live.userId))
    return { state: -1, reason: '關註主播後才可以發言' };
}
