import { getUserBanks, getWalletAddress } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';

// What a withdrawal can go to, to find out what has become of a change whose answer was lost.

const ALL = { body: { Offset: 1, Limit: 100 }, showError: false };

export const loadCards = async () => expectSuccess(await getUserBanks(ALL)).Data ?? [];
export const loadAddresses = async () => expectSuccess(await getWalletAddress(ALL)).Data ?? [];
