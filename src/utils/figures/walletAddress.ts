import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

export const ETHEREUM_ADDRESS = /^0x[\da-f]{40}$/i;
export const TRON_ADDRESS = /^T[1-9A-HJ-NP-Za-km-z]{33}$/;

/**
 * Whether the checksum of an Ethereum address is wrong, as after a typing error. It is written as the case of the
 * letters; an address in small letters has none.
 */
export function isMistyped(address: string) {
  const digits = address.slice(2);
  const lower = digits.toLowerCase();
  if (!ETHEREUM_ADDRESS.test(address) || [lower, digits.toUpperCase()].includes(digits)) return false;
  const hash = bytesToHex(keccak_256(utf8ToBytes(lower)));
  return Array.from(lower).some((digit, at) => digits[at] !== (hash[at]! < '8' ? digit : digit.toUpperCase()));
}
