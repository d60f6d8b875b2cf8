/** The origin of a web address; '' for any other text. */
export const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');
