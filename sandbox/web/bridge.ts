import { raw } from '../html';

/** How a page talks with the app that shows it: JSON texts of a command and its payload, both ways. */
export const BRIDGE = raw(`<script>
  const tell = (command, payload = {}) => {
    const text = JSON.stringify({ command, payload });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (parent !== window) parent.postMessage(text, location.origin);
  };
  // The app answers pages whose address it knows, which it does once they have loaded.
  const sayReady = () => addEventListener('load', () => tell('onPageReady'));
  const listen = (commands) => window.addEventListener('message', ({ data }) => {
    try {
      const { command, payload } = JSON.parse(data);
      commands[command]?.(typeof payload === 'string' ? JSON.parse(payload) : payload);
    } catch {}
  });
</script>`);
