import TencentCloudChat from '@tencentcloud/chat';
import type { ChatKit } from './chatProtocol';
import { answer, getUserID, patiently, type Sdk } from './tencentLogin';
import { toGroup, toGroupMember } from './tencentRecords';

/** Maximum number of members per page. Asked for more, the SDK would take the shorter page for the last one. */
const MOST_MEMBERS = 100;

const getProfile = async (chats: Sdk, groupID: string) =>
  toGroup((await patiently(() => chats.getGroupProfile({ groupID }))).data.group);

async function getMembers(chats: Sdk, page: { groupID: string; count: number; offset: number }) {
  const { data } = await chats.getGroupMemberList(page);
  if (data.memberList.length || page.offset) return data;
  // The SDK returns no members before the group's profile has been loaded.
  await getProfile(chats, page.groupID);
  return (await chats.getGroupMemberList(page)).data;
}

export const groups = {
  createGroup: ({ groupName, notification, introduction, memberList }) =>
    answer(async (chats) => {
      // The service adds the owner by itself.
      const members = memberList.filter(({ userID }) => userID !== getUserID()).map(({ userID }) => ({ userID }));
      const type = TencentCloudChat.TYPES.GRP_WORK;
      const group = { name: groupName, type, notification, introduction, memberList: members };
      return (await chats.createGroup(group)).data.group.groupID;
    }),
  getJoinedGroupList: () => answer(async (chats) => (await chats.getGroupList()).data.groupList.map(toGroup)),
  getGroupMemberList: (groupID, _filter, nextSeq, count, offset) =>
    answer(async (chats) => {
      const page = { groupID, count: Math.min(count, MOST_MEMBERS), offset: Number(nextSeq) + offset };
      const { memberList, offset: next } = await getMembers(chats, page);
      return { memberInfoList: memberList.map(toGroupMember), nextSeq: String(next || 0) };
    }),
  getGroupsInfo: (groupIDs) =>
    answer((chats) => Promise.all(groupIDs.map(async (groupID) => ({ groupInfo: await getProfile(chats, groupID) })))),
  setGroupInfo: ({ groupID, groupName: name }) => answer((chats) => chats.updateGroupProfile({ groupID, name })),
  inviteUserToGroup: (groupID, userIDList) =>
    answer(async (chats) => {
      const { successUserIDList, existedUserIDList } = (await chats.addGroupMember({ groupID, userIDList })).data;
      // The SDK's promise resolves even if the service has refused to add any of the users.
      if (!successUserIDList.length && !existedUserIDList.length) throw new Error('Nobody was added');
    }),
  kickGroupMember: (groupID, userIDList, reason) =>
    answer((chats) => chats.deleteGroupMember({ groupID, userIDList, reason })),
  quitGroup: (groupID) => answer((chats) => chats.quitGroup(groupID)),
} satisfies Partial<ChatKit>;
