import { onBackKey } from '../device/backKey';
import { standInPage, type StandIns } from './standIns';

/** Covers the app with the sandbox's page that simulates another one; resolves with the user's choice, if any. */
export function openStandIn<App extends keyof StandIns>(
  app: App,
  ask: StandIns[App]['ask'],
): Promise<StandIns[App]['answer'] | undefined> {
  return new Promise((resolve) => {
    const frame = document.createElement('iframe');
    frame.src = standInPage(app, ask);
    frame.title = app;
    frame.style.cssText = 'position:fixed;inset:0;width:100%;height:100%;border:0;z-index:2147483647;background:#fff';
    function close(answer?: StandIns[App]['answer']) {
      window.removeEventListener('message', onMessage);
      ignoreBackKey();
      frame.remove();
      resolve(answer);
    }
    function onMessage({ source, data }: MessageEvent<{ answer?: StandIns[App]['answer'] }>) {
      if (source === frame.contentWindow) close(data.answer);
    }
    window.addEventListener('message', onMessage);
    const ignoreBackKey = onBackKey(() => {
      close();
      return true;
    });
    // While offline, the frame shows the browser's error page, which has no way back and cannot be read from here.
    frame.onload = () => {
      if (!frame.contentDocument) close();
    };
    document.body.append(frame);
  });
}
