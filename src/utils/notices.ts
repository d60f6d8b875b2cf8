export interface AlertAction {
  text: string;
  style?: 'cancel' | 'default';
  onPress?: () => void;
}

/** Options of a toast at the top or in the middle of the screen. */
export interface TopToastOptions {
  message: string;
  top?: number;
  backgroundColor?: string;
  fontSize?: number;
  fontColor?: string;
  fontWeight?: '400' | '500';
  placement?: 'top' | 'center';
  animationType?: 'zoom-in' | 'slide-in';
  duration?: number;
}

export interface Notices {
  showLoading(message?: string): void;
  showLoadingWhile<Result>(work: () => Promise<Result>, message?: string): Promise<Result>;
  /** Like `showLoadingWhile`, for work that may take minutes: the user can cancel it, which aborts its signal. */
  showCancelableWhile<Result>(work: (signal: AbortSignal) => Promise<Result>, message?: string): Promise<Result>;
  /** Opens no toast: while `work` is pending, the visible one shows `message` and a button that aborts the signal. */
  letCancelWhile<Result>(work: (signal: AbortSignal) => Promise<Result>, message: string): Promise<Result>;
  showSuccess(message: string): void;
  showInfo(message: string): void;
  showWarn(message: string): void;
  showError(message: string): void;
  /** Hides the loading toast, but not a message that has replaced it. */
  hideLoading(): void;
  showTop(options: TopToastOptions): void;
  hideAllTop(): void;
  alert(
    title: string,
    message: string,
    actions?: AlertAction[],
    options?: { cancelable?: boolean; onClosed?: () => void },
  ): void;
  /** Shows an error of a service in a dialog, or in a toast if a dialog is already open. */
  tellFault(message: string): void;
}

const silent = () => {};

/**
 * Messages to the user from code below the UI. At start the app connects them to the UI kit's toasts and alerts, so
 * that clients and helpers never import components.
 */
export const notices: Notices = {
  showLoading: silent,
  showLoadingWhile: (work) => work(),
  showCancelableWhile: (work) => work(new AbortController().signal),
  letCancelWhile: (work) => work(new AbortController().signal),
  showSuccess: silent,
  showInfo: silent,
  showWarn: silent,
  showError: silent,
  hideLoading: silent,
  showTop: silent,
  hideAllTop: silent,
  alert: silent,
  tellFault: silent,
};

export function connectNotices(kit: Notices) {
  Object.assign(notices, kit);
}

let isQuiet = false;
/** Whether requests sent now may show errors; false within `quietly`. */
export const mayTell = () => !isQuiet;

/**
 * Runs work that nobody has asked for, such as a reload, without showing errors of its requests. It covers only those
 * that are sent at once, not after an `await`.
 */
export function quietly<Result>(work: () => Result) {
  const wasQuiet = isQuiet;
  isQuiet = true;
  try {
    return work();
  } finally {
    isQuiet = wasQuiet;
  }
}

/** Asks a question; resolves with whether the user agrees. */
export const confirm = (message: string, agree: string, options?: { cancelable: boolean }) =>
  new Promise<boolean>((resolve) => {
    const answers = [{ text: '取消', style: 'cancel' } as const, { text: agree, onPress: () => resolve(true) }];
    // `onClosed` also follows a press, whose answer then stands.
    notices.alert('溫馨提示', message, answers, { ...options, onClosed: () => resolve(false) });
  });
