/** Whether a scanned text is an address to send tokens to; the wallet's own is none. */
export const isPayee = (text: unknown, own: string | undefined): text is string =>
  typeof text === 'string' && text.startsWith('0x') && text !== own;
