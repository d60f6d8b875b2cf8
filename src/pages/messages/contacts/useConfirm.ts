import { Toast } from '#/components';
import { attemptInChats, createCustomMessage, createGroup, inviteUserToGroup, kickGroupMember } from '#/features/chat';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { GroupAddOptEnum, GroupMemberRoleTypeEnum } from '#/platform/chat/chatProtocol';
import { askFirst, dissolveGroup } from '../leaveGroup';
import { cutGroupName, NOT_IN_CHATS } from '../texts';
import { FEWEST_MEMBERS } from '../useMembers';
import type { Picker } from './usePicker';

const { V2TIM_GROUP_ADD_ANY } = GroupAddOptEnum;
const { V2TIM_GROUP_MEMBER_ROLE_MEMBER, V2TIM_GROUP_MEMBER_ROLE_OWNER } = GroupMemberRoleTypeEnum;

/** Number of members whose names make up the name of a new group. */
const NAMED_MEMBERS = 4;

/** The confirm action of the people picker: creates a group, invites the selected people or removes them. */
export function useConfirm({ mode, groupID, group, memberCount, selected }: Picker) {
  const navigation = useStackNavigation();
  const { isGoBack } = useParams('selectContactPerson') ?? {};
  const canConfirm = selected.length >= (mode === 'create' ? FEWEST_MEMBERS : 1);

  function backToGroup(message: string) {
    Toast.showSuccess(message);
    // If the user has opened another screen meanwhile, `goBack` only removes this one below it.
    if (isGoBack || !navigation.isFocused()) navigation.goBack();
    else navigation.navigate('messageGroupChatSetting', { groupID });
  }

  async function kick() {
    const memberList = selected.map(({ chatID }) => chatID);
    const kicked = await attemptInChats(() => kickGroupMember({ groupID, memberList }), '踢出失敗，請稍後再試');
    if (kicked) backToGroup('踢出成功');
  }

  async function invite() {
    const userList = selected.map(({ chatID }) => chatID);
    const invited = await attemptInChats(() => inviteUserToGroup({ groupID, userList }), '邀請失敗，請稍後再試');
    if (invited) backToGroup('邀請成功');
  }

  async function create() {
    // The user is always selected first. The person from whose chat the group is created may have no chat ID.
    const [own, ...people] = selected;
    const others = people.filter(({ chatID }) => chatID);
    if (!own || others.length + 1 < FEWEST_MEMBERS) return Toast.showError(NOT_IN_CHATS);
    const names = [own, ...others].slice(0, NAMED_MEMBERS).map(({ name }) => name);
    const newGroup = {
      groupType: 'Work',
      // A name that is cut may end with a separator.
      groupName: cutGroupName(names.join(', ')).replace(/[, ]+$/, ''),
      addOpt: V2TIM_GROUP_ADD_ANY,
      approveOpt: V2TIM_GROUP_ADD_ANY,
      isAllMuted: false,
      isSupportTopic: false,
      notification: '',
      introduction: '',
      memberList: [
        { userID: own.chatID, role: V2TIM_GROUP_MEMBER_ROLE_OWNER },
        ...others.map(({ chatID }) => ({ userID: chatID, role: V2TIM_GROUP_MEMBER_ROLE_MEMBER })),
      ],
    };
    const newID = (await attempt(() => createGroup(newGroup), '創建群聊失敗'))?.answer;
    if (!newID) return;
    Toast.showSuccess('創建群聊成功');
    const data = JSON.stringify(others.map(({ name, chatID }) => ({ nickName: name, userID: chatID })));
    void createCustomMessage({ groupID: newID, data, desc: '創建群聊成功', extension: 'createGroup' });
    navigation.replace('messageMultiUserChat', { groupID: newID });
  }

  const actions = { kick, invite, create };
  async function handleConfirmSelect() {
    if (mode !== 'create' && !group.checkMembership()) return;
    if (!canConfirm) return;
    const leavesTooFew = mode === 'kick' && memberCount - selected.length < FEWEST_MEMBERS;
    if (leavesTooFew) askFirst('剩下群成員少於3人，確定解散該群嗎？', () => dissolveGroup(groupID));
    else await Toast.showLoadingWhile<unknown>(actions[mode]);
  }
  return { canConfirm, handleConfirmSelect };
}
