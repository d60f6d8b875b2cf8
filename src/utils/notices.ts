/**
 * What code below the UI may show to the user. The app hands in the kit's toasts and alerts at start, so that
 * clients and helpers never import components.
 */
export interface AlertAction {
  text: string;
  style?: 'cancel' | 'default';
  onPress?: () => void;
}

export interface Notices {
  showLoading(message?: string): void;
  showLongLoading(message?: string): void;
  showSuccess(message: string): void;
  showInfo(message: string): void;
  showWarn(message: string): void;
  showError(message: string): void;
  hide(): void;
  alert(title: string, message: string, actions?: AlertAction[], options?: { cancelable?: boolean }): void;
}

const silent = () => {};

export const notices: Notices = {
  showLoading: silent,
  showLongLoading: silent,
  showSuccess: silent,
  showInfo: silent,
  showWarn: silent,
  showError: silent,
  hide: silent,
  alert: silent,
};

export function connectNotices(kit: Notices) {
  Object.assign(notices, kit);
}
