import type { ChatEvent, ChatResult, NewGroup } from '#/net/contract/chat';
import type { User, World } from '../world';
import type { ChatRoom, ServiceAnswers } from './records';
import { chatUser, groupRoom, memberOf, say, tellChatUser, tipOf, TIPS, viewOf } from './rooms';

export const NOT_ALLOWED = { code: 10007, desc: 'Not allowed' };
const OWNER_STAYS = { code: 10009, desc: 'The owner cannot leave' };
export const NO_GROUP = { code: 10010, desc: 'No such group' };
const NAME_TOO_LONG = { code: 10004, desc: 'The name is too long' };
const NO_USER = { code: 10019, desc: 'No such user' };

const isTooLong = (groupName: string) => Buffer.byteLength(groupName) > 30;

const ROLE = { member: 200, owner: 400 };

const usersOf = (world: World, ids: string[]) =>
  ids.map((id) => chatUser(world, id)).filter((user) => user !== undefined);

const infoOf = ({ group, members }: ChatRoom) => ({ ...group!, memberCount: members.length, owner: members[0]! });

const groupsOf = (world: World, member: string) =>
  world.chatRooms.filter(({ group, members }) => group && members.includes(member));

function createGroup(world: World, owner: string, { groupName, groupType, memberList }: NewGroup) {
  if (isTooLong(groupName)) return NAME_TOO_LONG;
  const members = [...new Set([owner, ...memberList.map(({ userID }) => userID)])];
  const known = usersOf(world, members);
  if (known.length < members.length) return NO_USER;
  // Group IDs contain the time, so that the ID of a dissolved group is never reused.
  const groupID = `group-${world.now()}`;
  world.chatRooms.push({ members, group: { groupID, groupName, groupType }, messages: [], views: new Map() });
  const [creator, ...invited] = known.map(memberOf);
  tellAll(world, members, { event: 'onMemberInvited', args: [groupID, creator!, invited] });
  return { code: 0, data: groupID };
}

function tellAll(world: World, members: string[], event: ChatEvent) {
  for (const member of members) tellChatUser(world, member, event);
}

export function dismissGroup(world: World, user: User, groupID: string): ChatResult {
  const room = groupRoom(world, groupID);
  if (!room) return NO_GROUP;
  if (room.members[0] !== user.info.ChatUserID) return NOT_ALLOWED;
  world.chatRooms = world.chatRooms.filter((other) => other !== room);
  tellAll(world, room.members, { event: 'onGroupDismissed', args: [groupID, memberOf(user)] });
  return { code: 0 };
}

/** The chat calls for groups, as made by one user. */
export function groupCalls(world: World, user: User) {
  const own = user.info.ChatUserID;

  /** Runs a call only if the user is a member of the group. */
  const within = <Data = never>(groupID: string, act: (room: ChatRoom) => ChatResult<Data>): ChatResult<Data> => {
    const room = groupRoom(world, groupID);
    return room?.members.includes(own) ? act(room) : NO_GROUP;
  };

  return {
    createGroup: (group) => createGroup(world, own, group),
    getJoinedGroupList: () => ({ code: 0, data: groupsOf(world, own).map(infoOf) }),
    getGroupsInfo(ids) {
      const rooms = ids.map((id) => groupRoom(world, id)).filter((room) => room !== undefined);
      return { code: 0, data: rooms.map((room) => ({ groupInfo: infoOf(room) })) };
    },
    getGroupMemberList: (groupID, _filter, nextSeq, count, offset) =>
      within(groupID, ({ members }) => {
        const start = Number(nextSeq) + offset;
        const end = start + count;
        const memberInfoList = usersOf(world, members.slice(start, end)).map((member) => ({
          ...memberOf(member),
          role: member.info.ChatUserID === members[0] ? ROLE.owner : ROLE.member,
        }));
        return { code: 0, data: { memberInfoList, nextSeq: end < members.length ? String(end) : '0' } };
      }),
    setGroupInfo: ({ groupID, groupName }) =>
      within(groupID, (room) => {
        if (isTooLong(groupName)) return NAME_TOO_LONG;
        room.group!.groupName = groupName;
        say(world, room, own, tipOf(user, { type: TIPS.changed, groupChangeInfoList: [{ value: groupName }] }));
        return { code: 0 };
      }),
    inviteUserToGroup: (groupID, userList) =>
      within(groupID, (room) => {
        const invited = usersOf(world, userList);
        if (invited.length < userList.length) return NO_USER;
        const fresh = invited.filter(({ info }) => !room.members.includes(info.ChatUserID));
        if (!fresh.length) return { code: 0 };
        for (const { info } of fresh) {
          room.members.push(info.ChatUserID);
          // New members see only messages sent after they joined.
          Object.assign(viewOf(room, info.ChatUserID), { read: room.messages.length, cleared: room.messages.length });
        }
        const memberList = fresh.map(memberOf);
        say(world, room, own, tipOf(user, { type: TIPS.invited, memberList }));
        tellAll(world, room.members, { event: 'onMemberInvited', args: [groupID, memberOf(user), memberList] });
        return { code: 0 };
      }),
    kickGroupMember: (groupID, userList) =>
      within(groupID, (room) => {
        const { members } = room;
        if (members[0] !== own || userList.includes(own)) return NOT_ALLOWED;
        const kicked = usersOf(world, userList).filter(({ info }) => members.includes(info.ChatUserID));
        if (!kicked.length) return { code: 0 };
        room.members = members.filter((member) => !userList.includes(member));
        const memberList = kicked.map(memberOf);
        say(world, room, own, tipOf(user, { type: TIPS.kicked, memberList }));
        // Those who were removed are told, too.
        tellAll(world, members, { event: 'onMemberKicked', args: [groupID, memberOf(user), memberList] });
        return { code: 0 };
      }),
    quitGroup: (groupID) =>
      within(groupID, (room) => {
        if (room.members[0] === own) return OWNER_STAYS;
        say(world, room, own, tipOf(user, { type: TIPS.quit }));
        room.members = room.members.filter((member) => member !== own);
        tellChatUser(world, own, { event: 'onQuitFromGroup', args: [groupID] });
        return { code: 0 };
      }),
  } satisfies Partial<ServiceAnswers>;
}
