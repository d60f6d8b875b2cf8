import { Toast } from '#/components';
import { onLeavingScreen } from '#/navigation';

/** Milliseconds after which a wait is noticeable. */
const NOTICEABLE_WAIT = 300;

/** Shows the loading toast while a pressed programme is looked up, unless that is quick or another screen opens. */
export function showLoadingIfSlow<Result>(lookUp: () => Promise<Result>) {
  let hide = () => {};
  const timer = setTimeout(() => {
    hide = Toast.showLoading().destroy;
  }, NOTICEABLE_WAIT);
  function end() {
    clearTimeout(timer);
    hide();
  }
  const stopListening = onLeavingScreen(end);
  return lookUp().finally(() => {
    stopListening();
    end();
  });
}
