import { Alert } from '#/components';
import type { GroupEnd } from '#/store/slices/messageReducer';
import { goMessageCenter } from './goMessageCenter';

/** The alert shown in a group that was dissolved or that has removed the user. */
export const openGroupDismissedTips = (end: GroupEnd) =>
  Alert.alert('溫馨提示', `${'removed' in end ? '妳已被移出該群聊' : '該群聊已被群組解散'}，請返回會話中心？`, [
    { text: '取消', style: 'cancel' },
    { text: '會話中心', onPress: goMessageCenter },
  ]);
