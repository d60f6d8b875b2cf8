import { StackActions } from '@react-navigation/native';
import { navigationRef, toNavigate } from '#/navigation';

/** Returns to the message centre from a group that the user no longer belongs to, and closes the group's screens. */
export function goMessageCenter() {
  const aboveTabs = navigationRef.getRootState()?.routes[1];
  // A message centre further up in the stack may cover a chat of the group, which has to close, too.
  if (aboveTabs?.name !== 'notification') navigationRef.dispatch(StackActions.popToTop());
  toNavigate('notification');
}
