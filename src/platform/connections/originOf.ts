/** The server that a web address belongs to; empty for any other text. */
export const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');
