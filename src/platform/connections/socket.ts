interface SocketEvents {
  onOpen?: () => void;
  onMessage: (text: string) => void;
  onClose?: () => void;
}

const LONGEST_PAUSE = 30_000;

/** A WebSocket that reconnects until it is closed; the pauses grow with each failure. */
export function keepSocket(address: string, { onOpen, onMessage, onClose }: SocketEvents) {
  let socket: WebSocket;
  let pause = 500;
  let timer: ReturnType<typeof setTimeout>;

  function open() {
    socket = new WebSocket(address.replace(/^http/, 'ws'));
    socket.onopen = () => {
      pause = 500;
      onOpen?.();
    };
    socket.onmessage = ({ data }) => onMessage(String(data));
    socket.onclose = lose;
  }

  function lose() {
    onClose?.();
    timer = setTimeout(open, pause);
    pause = Math.min(pause * 2, LONGEST_PAUSE);
  }

  function hangUp() {
    // Android cannot close a socket that is still connecting, and would keep it.
    socket.onopen = () => socket.close();
    socket.onclose = null;
    socket.onmessage = null;
    socket.close();
  }

  open();
  return {
    /** Sends a text. Returns `false`, and drops the text, when the socket is not open. */
    send(text: string) {
      const isOpen = socket.readyState === WebSocket.OPEN;
      if (isOpen) socket.send(text);
      return isOpen;
    },
    /** Replaces a connection that no longer responds although it was never closed. */
    reopen() {
      hangUp();
      lose();
    },
    close() {
      clearTimeout(timer);
      hangUp();
    },
  };
}
