export { Alert } from './overlays/Alert';
export { Loading } from './overlays/Loading';
export { Modal } from './overlays/Modal';
export { ModalView } from './overlays/ModalView';
export { Toast } from './overlays/Toast';
export { Button } from './pressables/Button';
export { LinearGradient } from './pressables/LinearGradient';
export { PressView } from './pressables/PressView';
