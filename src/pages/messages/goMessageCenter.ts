import { StackActions } from '@react-navigation/native';
import { navigationRef, toNavigate } from '#/navigation';

/** Returns to the message centre from a group that the user no longer belongs to, and closes the group's screens. */
export function goMessageCenter() {
  const [, first] = navigationRef.getRootState()?.routes ?? [];
  // Further up, the message centre may lie above a chat of the group.
  if (first?.name !== 'notification') navigationRef.dispatch(StackActions.popToTop());
  toNavigate('notification');
}
