import TencentCloudChat, { type Conversation, type Message } from '@tencentcloud/chat';
import { pause } from '../pause';
import { addListener, emit } from './chatListeners';
import { type ChatKit, GroupTipsType, type ImMessage } from './chatProtocol';
import { groups } from './tencentGroups';
import { answer, getUserID, holdsUser, type Sdk, signIn, signOut, startSdk } from './tencentLogin';
import { messages } from './tencentMessages';
import { toConversation, toMember, toMessage, toMessageID, toTencentID } from './tencentRecords';

const readConversation = (conversation: Conversation) => toConversation(conversation, getUserID());

/** Drops the SDK's own system notices, which it lists as a conversation, too. */
const readConversations = (list: Conversation[]) =>
  list.filter(({ conversationID }) => /^(C2C|GROUP)/.test(conversationID)).map(readConversation);

/** Reports changes of a group, which the SDK sends as messages in that group. */
function tellOfGroup({ groupID, groupTipsElem }: ImMessage) {
  if (!groupID || !groupTipsElem) return;
  const { type, opMember, memberList } = groupTipsElem;
  if (type === GroupTipsType.invited) emit('onMemberInvited', groupID, opMember, memberList);
  // The user's own removal is reported by a notice. Its tip is ignored, as the SDK repeats it after a new invitation.
  const others = memberList.filter(({ userID }) => userID !== getUserID());
  if (type === GroupTipsType.kicked && others.length) emit('onMemberKicked', groupID, opMember, others);
}

/** Types of notices that the user is no longer a member of a group. */
const KICKED = 4;
const DISMISSED = 5;
const QUIT = 8;

function tellOfNotice({ payload, to }: Message) {
  const groupID = payload.groupProfile?.groupID ?? to;
  const operator = toMember({ userID: payload.operatorID });
  if (payload.operationType === KICKED) emit('onMemberKicked', groupID, operator, [toMember({ userID: getUserID() })]);
  if (payload.operationType === DISMISSED) emit('onGroupDismissed', groupID, operator);
  if (payload.operationType === QUIT) emit('onQuitFromGroup', groupID);
}

function tellOfMessage(received: Message) {
  if (received.type === TencentCloudChat.TYPES.MSG_GRP_SYS_NOTICE) return tellOfNotice(received);
  const message = toMessage(received);
  if (!message) return;
  emit('onRecvNewMessage', message);
  tellOfGroup(message);
}

/** Forwards the SDK's events for the signed-in user. */
function forwardEvents(chats: Sdk) {
  const { EVENT, TYPES } = TencentCloudChat;
  const on = <Data>(event: string, tell: (data: Data) => void) =>
    chats.on(event, ({ data }: { data: Data }) => {
      if (holdsUser(chats)) tell(data);
    });
  on(EVENT.SDK_READY, () => emit('onConnectSuccess'));
  on(EVENT.NET_STATE_CHANGE, ({ state }: { state: string }) => {
    if (state === TYPES.NET_STATE_CONNECTED) emit('onConnectSuccess');
  });
  on(EVENT.KICKED_OUT, () => {
    signOut();
    emit('onKickedOffline');
  });
  on(EVENT.TOTAL_UNREAD_MESSAGE_COUNT_UPDATED, (count: number) => emit('onTotalUnreadMessageCountChanged', count));
  on(EVENT.CONVERSATION_LIST_UPDATED, (list: Conversation[]) => emit('onConversationChanged', readConversations(list)));
  on(EVENT.MESSAGE_REVOKED, (revoked: Message[]) =>
    revoked.forEach(({ ID = '' }) => emit('onRecvMessageRevoked', toMessageID(ID))),
  );
  on(EVENT.MESSAGE_RECEIVED, (received: Message[]) => received.forEach(tellOfMessage));
}

/** The SDK's own list of conversations. It is empty or incomplete for a moment after the sign-in. */
async function getAllConversations(chats: Sdk): Promise<Conversation[]> {
  const { conversationList, isSyncCompleted } = (await chats.getConversationList()).data;
  if (isSyncCompleted) return conversationList;
  await pause(50);
  return getAllConversations(chats);
}

/** Tencent's chat service. Not tested against the real service yet. */
export const chat: ChatKit = {
  login(userID, userSig) {
    startSdk(forwardEvents);
    return signIn(userID, userSig);
  },
  logout: signOut,
  addListener,

  /** Splits the conversations into pages, as the SDK returns all of them at once. */
  getConversationList: (count, nextSeq) =>
    answer(async (chats) => {
      const all = readConversations(await getAllConversations(chats));
      const end = Number(nextSeq) + count;
      return {
        conversationList: all.slice(Number(nextSeq), end),
        nextSeq: String(end),
        isFinished: end >= all.length,
      };
    }),
  getConversation: (conversationID) =>
    answer(async (chats) =>
      readConversation((await chats.getConversationProfile(toTencentID(conversationID))).data.conversation),
    ),
  deleteConversation: (conversationID) => answer((chats) => chats.deleteConversation(toTencentID(conversationID))),
  pinConversation: (conversationID, isPinned) =>
    answer((chats) => chats.pinConversation({ conversationID: toTencentID(conversationID), isPinned })),
  getTotalUnreadMessageCount: () => answer((chats) => chats.getTotalUnreadMessageCount()),
  markC2CMessageAsRead: (userID) => answer((chats) => chats.setMessageRead({ conversationID: `C2C${userID}` })),
  markGroupMessageAsRead: (groupID) => answer((chats) => chats.setMessageRead({ conversationID: `GROUP${groupID}` })),
  clearC2CHistoryMessage: (userID) => answer((chats) => chats.clearHistoryMessage(`C2C${userID}`)),
  clearGroupHistoryMessage: (groupID) => answer((chats) => chats.clearHistoryMessage(`GROUP${groupID}`)),

  ...messages,
  ...groups,
};
