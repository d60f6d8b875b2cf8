export { navigateByUrl } from './navigateByUrl';
export {
  frontRoute,
  navigationRef,
  onLeavingScreen,
  pushOrReturn,
  type RootParams,
  toNavigate,
  toPush,
  useIsScreenInFront,
  useParams,
  useStackNavigation,
} from './navigation';
