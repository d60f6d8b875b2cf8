import { DAY, MINUTE } from '../durations';
import { CLIP_SECONDS, takeClip } from '../film';
import { random } from '../random';
import type { User, World } from '../world';
import { GROUP_CHATS, PRIVATE_CHATS } from './dialogues';
import type { ChatRoom, Content, StoredMessage } from './records';
import { ELEM, memberOf, textOf, tipOf, TIPS, viewOf } from './rooms';

const pictureOf = (url: string, name: string): Content => ({
  elemType: ELEM.V2TIM_ELEM_TYPE_IMAGE,
  imageElem: {
    imageList: [0, 1, 2].map((type) => ({
      type,
      url: `${url}/pictures/subject/${name}.webp`,
      width: 800,
      height: 450,
    })),
  },
});

function clipOf(url: string, take: number): Content {
  const { address, cover } = takeClip(url, take, take);
  return {
    elemType: ELEM.V2TIM_ELEM_TYPE_VIDEO,
    videoElem: {
      videoUrl: address,
      snapshotUrl: cover,
      snapshotWidth: 540,
      snapshotHeight: 960,
      duration: CLIP_SECONDS,
    },
  };
}

/** Converts a line of a sample chat to a message. */
export function contentOf({ url, users }: World, speaker: User, line: string): Content {
  const [, kind, about = ''] = /^\[(\w+) (.+)\]$/.exec(line) ?? [];
  switch (kind) {
    case 'picture':
      return pictureOf(url, about);
    case 'clip':
      return clipOf(url, Number(about));
    case 'voice':
      return {
        elemType: ELEM.V2TIM_ELEM_TYPE_SOUND,
        soundElem: { url: `${url}/media/melody.m4a`, duration: Number(about) },
      };
    case 'rename':
      return tipOf(speaker, { type: TIPS.changed, groupChangeInfoList: [{ value: about }] });
    case 'invite':
      return tipOf(speaker, {
        type: TIPS.invited,
        memberList: about.split(' ').map((index) => memberOf(users[Number(index)]!)),
      });
    default:
      return textOf(line);
  }
}

/** The messages of a sample chat; the last one is a little older than `minutes`. */
function messagesOf(world: World, seed: number, lines: string[], minutes: number): ChatRoom['messages'] {
  const { int } = random(seed);
  const said: Omit<StoredMessage, 'msgID' | 'seq'>[] = [];
  let time = world.now() - minutes * MINUTE;
  for (const line of lines.toReversed()) {
    const isPause = line === '—';
    time -= isPause ? int(2 * DAY, 4 * DAY) : int(15_000, 3 * MINUTE);
    if (isPause) continue;
    const [place, ...words] = line.split(' ');
    const speaker = world.users[Number(place)]!;
    const content = contentOf(world, speaker, words.join(' '));
    said.unshift({ ...content, sender: speaker.info.ChatUserID, timestamp: Math.floor(time / 1000) });
  }
  return said.map((message, index) => ({ ...message, msgID: `sample-${seed}-${index + 1}`, seq: index + 1 }));
}

export function fillSampleChats(world: World) {
  const idOf = (place: number) => world.users[place]!.info.ChatUserID;
  const own = idOf(0);

  const addRoom = (room: Omit<ChatRoom, 'views'>, unread = 0, pinnedAt = 0) => {
    const added: ChatRoom = { ...room, views: new Map() };
    for (const member of room.members) viewOf(added, member).read = room.messages.length;
    viewOf(added, own).read -= unread;
    viewOf(added, own).pinnedAt = pinnedAt;
    world.chatRooms.push(added);
  };

  PRIVATE_CHATS.forEach(({ with: peer, minutes, unread, isPinned, lines }, index) =>
    addRoom(
      { members: [own, idOf(peer)], messages: messagesOf(world, index + 1, lines, minutes) },
      unread,
      isPinned ? world.now() : 0,
    ),
  );
  GROUP_CHATS.forEach(({ groupID, name, members, minutes, unread, lines }, index) =>
    addRoom(
      {
        members: members.map(idOf),
        group: { groupID, groupName: name, groupType: 'Work' },
        messages: messagesOf(world, index + 101, lines, minutes),
      },
      unread,
    ),
  );
}
