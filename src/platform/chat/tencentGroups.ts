import TencentCloudChat from '@tencentcloud/chat';
import type { ChatKit } from './chatProtocol';
import { ask, getUserID, patiently, type Sdk } from './tencentLogin';
import { toGroup, toGroupMember } from './tencentRecords';

/** Maximum number of members per page. Asked for more, the SDK would take the shorter page for the last one. */
const MOST_MEMBERS = 100;

/** The SDK takes eight of these calls per second, and the list of chats may need more groups at once. */
const getProfile = async (sdk: Sdk, groupID: string) =>
  toGroup((await patiently(() => sdk.getGroupProfile({ groupID }))).data.group);

async function getMembers(sdk: Sdk, page: { groupID: string; count: number; offset: number }) {
  const { data } = await sdk.getGroupMemberList(page);
  if (data.memberList.length || page.offset) return data;
  // The SDK returns no members before the group's profile has been loaded.
  await getProfile(sdk, page.groupID);
  return (await sdk.getGroupMemberList(page)).data;
}

export const groups = {
  createGroup: ({ groupName, notification, introduction, memberList }) =>
    ask(async (sdk) => {
      // The service adds the owner by itself.
      const members = memberList.filter(({ userID }) => userID !== getUserID()).map(({ userID }) => ({ userID }));
      // Groups of this type have no join options, so `addOpt` and `approveOpt` are not sent.
      const type = TencentCloudChat.TYPES.GRP_WORK;
      const group = { name: groupName, type, notification, introduction, memberList: members };
      return (await sdk.createGroup(group)).data.group.groupID;
    }),
  getJoinedGroupList: () => ask(async (sdk) => (await sdk.getGroupList()).data.groupList.map(toGroup)),
  getGroupMemberList: (groupID, _filter, nextSeq, count, offset) =>
    ask(async (sdk) => {
      const page = { groupID, count: Math.min(count, MOST_MEMBERS), offset: Number(nextSeq) + offset };
      const { memberList, offset: next } = await getMembers(sdk, page);
      return { memberInfoList: memberList.map(toGroupMember), nextSeq: String(next) };
    }),
  getGroupsInfo: (groupIDs) =>
    ask((sdk) => Promise.all(groupIDs.map(async (groupID) => ({ groupInfo: await getProfile(sdk, groupID) })))),
  setGroupInfo: ({ groupID, groupName: name }) => ask((sdk) => sdk.updateGroupProfile({ groupID, name })),
  inviteUserToGroup: (groupID, userIDList) =>
    ask(async (sdk) => {
      const { successUserIDList, existedUserIDList } = (await sdk.addGroupMember({ groupID, userIDList })).data;
      // The SDK's promise resolves even if the service has refused to add any of the users.
      if (!successUserIDList.length && !existedUserIDList.length) throw new Error('Nobody was added');
    }),
  kickGroupMember: (groupID, userIDList, reason) =>
    ask((sdk) => sdk.deleteGroupMember({ groupID, userIDList, reason })),
  quitGroup: (groupID) => ask((sdk) => sdk.quitGroup(groupID)),
} satisfies Partial<ChatKit>;
