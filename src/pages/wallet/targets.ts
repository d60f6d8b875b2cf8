import { getUserBanks, getWalletAddress } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';

// The user's bank cards and wallet addresses, which tell whether one was added or deleted when the answer was lost.

/** One page, longer than anybody's list. */
const WHOLE_LIST = { body: { Offset: 1, Limit: 100 }, showError: false };

export const loadCards = async () => expectSuccess(await getUserBanks(WHOLE_LIST)).Data ?? [];
export const loadAddresses = async () => expectSuccess(await getWalletAddress(WHOLE_LIST)).Data ?? [];
