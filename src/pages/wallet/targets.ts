import { getUserBanks, getWalletAddress } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { doWithout, sendOnce } from '#/store/deeds';

// The user's bank cards and wallet addresses. After a lost answer they show whether one was added or deleted.

/** One page, longer than anybody's list. */
const WHOLE_LIST = { body: { Offset: 1, Limit: 100 }, showError: false };

export const loadCards = async () => expectSuccess(await getUserBanks(WHOLE_LIST)).Data ?? [];
export const loadAddresses = async () => expectSuccess(await getWalletAddress(WHOLE_LIST)).Data ?? [];

/**
 * Adds a card or an address, unless the last attempt has done so and only the answer was lost. That is the case if it
 * is listed now, but was not before that attempt.
 */
export async function addOnce(key: string, isListed: () => Promise<boolean>, request: () => Promise<object>) {
  // Without a connection this throws, so that no attempt is stored: the next press would have to wait for its result. If
  // the list fails to load for another reason, `null` stands for "unknown": the next attempt compares with its own list.
  const before = (await isListed().catch(doWithout)) ?? null;
  return sendOnce({ key, before, read: async (_about, wasListed) => !wasListed && isListed() }, request);
}
