import { Text } from 'react-native';
import { Alert, DislikeReasonSheet, Toast } from '#/components';
import { deleteItems, getItemByID } from '#/net/endpoints/items';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { isGone, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { mark } from '#/store/slices/marksReducer';
import { store } from '#/store/store';
import { themeMap } from '#/theme';

async function deleteItem(ID: number, onDeleted: () => void) {
  const load = () => getItemByID({ body: { ID }, showError: false }).then(({ Item }) => Item);
  const request = () => deleteItems({ body: { IDs: [ID] } });
  try {
    await Toast.showLoadingWhile(() => withLookup(request, () => isGone(load)), '');
  } catch (failure) {
    // Replaces the message of a refusal, which the client has already shown.
    return isRefusal(failure) ? Toast.showError('刪除失敗') : tellFailure(failure, '刪除失敗');
  }
  Toast.showSuccess('刪除成功');
  store.dispatch(mark({ deletedItems: { [ID]: true } }));
  onDeleted();
}

export function askToDelete(ID: number, onDeleted: () => void) {
  const actions = [
    { text: '取消', style: 'cancel' as const },
    { text: '確認', onPress: () => deleteItem(ID, onDeleted) },
  ];
  Alert.alert('提示', '確認刪除嗎？', actions, { cancelable: false });
}

const DELETE_ROW = { type: 'delete', text: <Text style={{ color: themeMap.$Red }}>刪除</Text> };

/** Opens the menu for one of the user's own items. Closing it without a choice rejects, which `reportError` ignores. */
export const showOwnItemMenu = (ID: number, onDeleted: () => void) =>
  DislikeReasonSheet.show(['delete'], [DELETE_ROW]).then(() => askToDelete(ID, onDeleted), reportError);
