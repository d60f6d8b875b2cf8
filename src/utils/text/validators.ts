export const isValidChinesePhoneNumber = (text: string) => /^1[3-9]\d{9}$/.test(text);

/** Whether a text has the form of a mainland identity number; its check digit is not verified. */
export const idCardValid = (text: string) =>
  /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i.test(text);

/** Whether a text contains a web address. */
export const urlValid = (text: string) => /(https?|ftp):\/\/[\w-]+(\.[\w-]+)+/.test(text);

export const isValidBankCardNumber = (text: string) => /^\d{13,19}$/.test(text);

export const isImage = (address: string) => /.\.(jpeg|jpg|png)$/i.test(address);
export const isVideo = (address: string) => /.\.(mp4|3gp|m3u8)$/i.test(address);

/** Shortens each of a product's attributes: "颜色_红" to "红", and "红-默认-默认", which offers no choice, to "红-". */
export const formatAttrText = (text: string) =>
  text
    .split(',')
    .map((attribute) => attribute.replace(/^.*_|默认-默认+$/, ''))
    .join('，');

const EMOJI = new RegExp(
  [
    '[\\u{10000}-\\u{10ffff}]',
    // Keycaps.
    '[#-9]\\uFE0F?\\u20E3',
    '[©®‼⁉™ℹ⌚⌛⌨⏏Ⓜ▪▫▶◀⤴⤵⬅⬆⬇⬛⬜⭐⭕〰〽㊗㊙]',
    '[\\u2190-\\u21FF\\u23E9-\\u23F3\\u23F8-\\u23FA\\u25FB-\\u25FE\\u2600-\\u26FF\\u2700-\\u27BF]',
  ].join('|'),
  'u',
);

/** Whether a text contains emoji, or rare characters such as 𠮷. Search words and addresses must not. */
export const limitSpecialString = (text: string) => EMOJI.test(text);
