/** A page cannot turn its window. */
export const lockPortrait = async () => {};
