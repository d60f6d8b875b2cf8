export { navigateByUrl } from './navigateByUrl';
export {
  frontRoute,
  navigationRef,
  onLeavingScreen,
  type RootParams,
  toNavigate,
  toPush,
  useIsScreenInFront,
  useParams,
  useStackNavigation,
} from './navigation';
