import type { IconProps } from '#/components';
import type { MessageType } from '#/net/contract/messages';
import { messagesIcons } from '../icons';

export interface Category {
  type: MessageType;
  key: 'comment' | 'like' | 'fans' | 'systemNotice' | 'groupChat';
  label: string;
  icon: IconProps['name'];
  color: string;
  route: 'messageComments' | 'messageLikes' | 'messageFans' | 'messageSystem' | 'messageGroupChat';
}

/** The types of notices in the message centre, and the entry for chat groups. */
export const categories: Category[] = [
  { type: 1, key: 'comment', label: '評論', icon: 'chat-filled', color: '#4D9BF8', route: 'messageComments' },
  { type: 2, key: 'like', label: '點贊', icon: 'heart-filled', color: '#FA6B7B', route: 'messageLikes' },
  { type: 3, key: 'fans', label: '粉絲', icon: 'person-filled', color: '#FFAE3D', route: 'messageFans' },
  {
    type: 4,
    key: 'systemNotice',
    label: '系統通知',
    icon: messagesIcons.bell,
    color: '#8C7BF5',
    route: 'messageSystem',
  },
  {
    type: 5,
    key: 'groupChat',
    label: '我的群聊',
    icon: messagesIcons.people,
    color: '#3CC4A0',
    route: 'messageGroupChat',
  },
];

export const categoryOf = (key: Category['key']) => categories.find((category) => category.key === key)!;
