/** The last four digits, which alone may be seen of a card's number. */
export const tailOf = (cardId = '') => cardId.slice(-4);
