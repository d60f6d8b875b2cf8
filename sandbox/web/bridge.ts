import { raw } from '../html';

/** The script with which a web page and the app exchange messages: JSON with a command and its payload. */
export const BRIDGE = raw(`<script>
  const tell = (command, payload = {}) => {
    const text = JSON.stringify({ command, payload });
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else if (parent !== window) parent.postMessage(text, location.origin);
  };
  // The app answers only a page whose address it knows, and learns the address when the page has loaded.
  const sayReady = () => addEventListener('load', () => tell('onPageReady'));
  // Android delivers messages to the document, iPhones and browsers to the window.
  const hear = (receive) => [document, window].forEach((target) => target.addEventListener('message', receive));
  const listen = (commands) => hear(({ data }) => {
    try {
      const { command, payload } = JSON.parse(data);
      commands[command]?.(typeof payload === 'string' ? JSON.parse(payload) : payload);
    } catch {}
  });
</script>`);
