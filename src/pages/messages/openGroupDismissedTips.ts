import { Alert } from '#/components';
import { toNavigate } from '#/utils/navigation';

/** For whatever is asked of a group that is no more. */
export const openGroupDismissedTips = () =>
  Alert.alert('溫馨提示', '該群聊已被群組解散，請返回會話中心？', [
    { text: '取消', style: 'cancel' },
    { text: '會話中心', onPress: () => toNavigate('notification') },
  ]);
