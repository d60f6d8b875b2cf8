/** The status numbers of a mall order. */
export const STATUS = { unpaid: 0, paid: 20, shipped: 30, done: 41, cancelled: 61, declined: 62, timedOut: 63 };
