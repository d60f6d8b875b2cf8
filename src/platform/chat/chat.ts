import TencentCloudChat, { type Conversation, type Message } from '@tencentcloud/chat';
import { pause } from '../pause';
import { addListener, emit } from './chatListeners';
import { type ChatKit, GroupTipsType, type ImMessage } from './chatProtocol';
import { groups } from './tencentGroups';
import { ask, getUserID, isSignedIn, type Sdk, signIn, signOut, startSdk } from './tencentLogin';
import { messages } from './tencentMessages';
import { toConversation, toMember, toMessage, toMessageID, toTencentID } from './tencentRecords';

/** Converts the SDK's conversations, except that of its own system notices. */
const toConversations = (list: Conversation[]) =>
  list
    .filter(({ conversationID }) => /^(C2C|GROUP)/.test(conversationID))
    .map((conversation) => toConversation(conversation, getUserID()));

/** Reports who was invited to a group or removed from it, which the SDK sends as a message in that group. */
function tellOfGroup({ groupID, groupTipsElem }: ImMessage) {
  if (!groupID || !groupTipsElem) return;
  const { type, opMember, memberList } = groupTipsElem;
  if (type === GroupTipsType.invited) emit('onMemberInvited', groupID, opMember, memberList);
  // The user's own removal is reported by a notice. Its tip is ignored, as the SDK repeats it after a new invitation.
  const others = memberList.filter(({ userID }) => userID !== getUserID());
  if (type === GroupTipsType.kicked && others.length) emit('onMemberKicked', groupID, opMember, others);
}

/** Types of notices that the user is no longer a member of a group. */
const NOTICES = { kicked: 4, dismissed: 5, quit: 8 };

function tellOfNotice({ payload, to }: Message) {
  const groupID = payload.groupProfile?.groupID ?? to;
  const operator = toMember({ userID: payload.operatorID });
  const type = payload.operationType;
  if (type === NOTICES.kicked) emit('onMemberKicked', groupID, operator, [toMember({ userID: getUserID() })]);
  if (type === NOTICES.dismissed) emit('onGroupDismissed', groupID, operator);
  if (type === NOTICES.quit) emit('onQuitFromGroup', groupID);
}

function tellOfMessage(received: Message) {
  if (received.type === TencentCloudChat.TYPES.MSG_GRP_SYS_NOTICE) return tellOfNotice(received);
  const message = toMessage(received);
  if (!message) return;
  emit('onRecvNewMessage', message);
  tellOfGroup(message);
}

/** Forwards the SDK's events for the signed-in user. */
function forwardEvents(sdk: Sdk) {
  const { EVENT, TYPES } = TencentCloudChat;
  const on = <Data>(event: string, tell: (data: Data) => void) =>
    sdk.on(event, ({ data }: { data: Data }) => {
      if (isSignedIn()) tell(data);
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
  on(EVENT.CONVERSATION_LIST_UPDATED, (list: Conversation[]) => emit('onConversationChanged', toConversations(list)));
  // The ID can be missing if the SDK has not loaded the message. The event then removes nothing.
  on(EVENT.MESSAGE_REVOKED, (revoked: Message[]) =>
    revoked.forEach(({ ID = '' }) => emit('onRecvMessageRevoked', toMessageID(ID))),
  );
  on(EVENT.MESSAGE_RECEIVED, (received: Message[]) => received.forEach(tellOfMessage));
}

/** The SDK's own list of conversations. It is empty or incomplete for a moment after the sign-in. */
async function getAllConversations(sdk: Sdk): Promise<Conversation[]> {
  const { conversationList, isSyncCompleted } = (await sdk.getConversationList()).data;
  if (isSyncCompleted) return conversationList;
  await pause(50);
  return getAllConversations(sdk);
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
    ask(async (sdk) => {
      const all = toConversations(await getAllConversations(sdk));
      const end = Number(nextSeq) + count;
      return {
        conversationList: all.slice(Number(nextSeq), end),
        nextSeq: String(end),
        isFinished: end >= all.length,
      };
    }),
  getConversation: (conversationID) =>
    ask(async (sdk) => {
      const { conversation } = (await sdk.getConversationProfile(toTencentID(conversationID))).data;
      return toConversation(conversation, getUserID());
    }),
  deleteConversation: (conversationID) => ask((sdk) => sdk.deleteConversation(toTencentID(conversationID))),
  pinConversation: (conversationID, isPinned) =>
    ask((sdk) => sdk.pinConversation({ conversationID: toTencentID(conversationID), isPinned })),
  getTotalUnreadMessageCount: () => ask((sdk) => sdk.getTotalUnreadMessageCount()),
  markC2CMessageAsRead: (userID) => ask((sdk) => sdk.setMessageRead({ conversationID: `C2C${userID}` })),
  markGroupMessageAsRead: (groupID) => ask((sdk) => sdk.setMessageRead({ conversationID: `GROUP${groupID}` })),
  clearC2CHistoryMessage: (userID) => ask((sdk) => sdk.clearHistoryMessage(`C2C${userID}`)),
  clearGroupHistoryMessage: (groupID) => ask((sdk) => sdk.clearHistoryMessage(`GROUP${groupID}`)),

  ...messages,
  ...groups,
};
