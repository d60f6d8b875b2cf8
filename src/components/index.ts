export { CheckBox } from './forms/CheckBox';
export { EditInfoContainer } from './forms/EditInfoContainer';
export { FormItem } from './forms/FormItem';
export { GradientButton } from './forms/GradientButton';
export { KestroSlider } from './forms/KestroSlider';
export { PureSwitch } from './forms/PureSwitch';
export { RequiredField } from './forms/RequiredField';
export { SubmitButton } from './forms/SubmitButton';
export { TextInput, type TextInputHandle } from './forms/TextInput';
export { VerifyModal, type VerifyModalHandle } from './forms/VerifyModal';
export { GuideItem } from './images/GuideItem';
export { Icon } from './images/Icon';
export { Image, type ImageProps } from './images/Image';
export { ImageBackground } from './images/ImageBackground';
export { ImageGroup } from './images/ImageGroup';
export { ImageZoomView } from './images/ImageZoomView';
export { MenuOption } from './images/MenuOption';
export { TextLabel } from './images/TextLabel';
export { DotIndicator } from './lists/DotIndicator';
export { Empty } from './lists/Empty';
export { FlatList } from './lists/FlatList';
export { FlatListPro } from './lists/FlatListPro';
export { ListFooter } from './lists/ListFooter';
export { LoadMoreView } from './lists/LoadMoreView';
export { RControl, RefreshControl } from './lists/RefreshControl';
export { SectionList } from './lists/SectionList';
export { Alert } from './overlays/Alert';
export { alert } from './overlays/alertDialog';
export { type Answers, askInSheet } from './overlays/askInSheet';
export { KestroModal } from './overlays/KestroModal';
export { kitNotices } from './overlays/kitNotices';
export { Loading } from './overlays/Loading';
export { Modal } from './overlays/Modal';
export { modalRootSiblings } from './overlays/modalRootSiblings';
export { ModalView, type ModalViewHandle } from './overlays/ModalView';
export { OverlayHost, overlaySlot } from './overlays/overlayLayer';
export { Toast } from './overlays/Toast';
export { TopToast } from './overlays/TopToast';
export {
  adapterIOS,
  adapterStatusBarDark,
  adapterStatusBarHidden,
  adapterStatusBarLight,
  headVLine,
} from './page/adapters';
export { Divider } from './page/Divider';
export { Header } from './page/Header';
export { HeaderBarButton } from './page/HeaderBarButton';
export { lazyScreen, screensToCome } from './page/lazyScreen';
export { PageView, type PageViewProps } from './page/PageView';
export { StateEmpty, StateError, StateLoad, StatusView } from './page/StatusView';
export { statusOf } from './page/statusOf';
export { UpcomingPage } from './page/UpcomingPage';
export { ModalDate } from './pickers/ModalDate';
export { ModalDateTime } from './pickers/ModalDateTime';
export { ModalPicker } from './pickers/ModalPicker';
export { BounceTouchable, type BounceTouchableHandle } from './pressables/BounceTouchable';
export { Button } from './pressables/Button';
export { LinearGradient } from './pressables/LinearGradient';
export { PressView } from './pressables/PressView';
export { type Drag, useDrag } from './pressables/useDrag';
export { type ActionRow, ActionSheet } from './sheets/ActionSheet';
export { chooseRows } from './sheets/chooseRows';
export { DislikeReasonSheet } from './sheets/DislikeReasonSheet';
export { SlidingUpModalPanel } from './sheets/SlidingUpModalPanel';
export { SlidingUpPanel, type SlidingUpPanelHandle, type SlidingUpPanelProps } from './sheets/SlidingUpPanel';
export { TabBar } from './tabs/TabBar';
export { TabBarScrollable } from './tabs/TabBarScrollable';
export { TabBarSpace } from './tabs/TabBarSpace';
