export { navigateByUrl } from './navigateByUrl';
export {
  frontRoute,
  navigationRef,
  onLeavingScreen,
  type RootParams,
  toNavigate,
  toPush,
  useParams,
  useStackNavigation,
} from './navigation';
