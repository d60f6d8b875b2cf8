import { StackActions } from '@react-navigation/native';
import { navigationRef, toNavigate } from '#/navigation';

/** From a group that is no longer the user's. Its screens close, or the way back would lead to them. */
export function goMessageCenter() {
  const isOpen = navigationRef.getRootState()?.routes.some(({ name }) => name === 'notification');
  if (!isOpen) navigationRef.dispatch(StackActions.popToTop());
  toNavigate('notification');
}
