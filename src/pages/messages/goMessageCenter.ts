import { StackActions } from '@react-navigation/native';
import { navigationRef, toNavigate } from '#/navigation';

/** Returns to the message centre from a group that the user no longer belongs to, and closes the group's screens. */
export function goMessageCenter() {
  const isOpen = navigationRef.getRootState()?.routes.some(({ name }) => name === 'notification');
  if (!isOpen) navigationRef.dispatch(StackActions.popToTop());
  toNavigate('notification');
}
