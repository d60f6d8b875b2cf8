import { sha256 } from '@noble/hashes/sha2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

export const ETHEREUM_ADDRESS = /^0x[\da-f]{40}$/i;
export const TRON_ADDRESS = /^T[1-9A-HJ-NP-Za-km-z]{33}$/;

const BASE58 = '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz';

/** An Ethereum address has its checksum in the case of its letters; in letters of one case it has none. */
function isEthereumMistyped(address: string) {
  const digits = address.slice(2);
  const lower = digits.toLowerCase();
  if ([lower, digits.toUpperCase()].includes(digits)) return false;
  const hash = bytesToHex(keccak_256(utf8ToBytes(lower)));
  // EIP-55: a letter is a capital where the hash has a digit from 8 on.
  const correct = Array.from(lower, (digit, index) => (hash[index]! < '8' ? digit : digit.toUpperCase()));
  return digits !== correct.join('');
}

/** A Tron address is a number in base 58. Its T makes it 25 bytes long, the last four of which are its checksum. */
function isTronMistyped(address: string) {
  const number = Array.from(address).reduce((sum, digit) => sum * 58n + BigInt(BASE58.indexOf(digit)), 0n);
  const bytes = hexToBytes(number.toString(16));
  const hash = sha256(sha256(bytes.slice(0, -4)));
  return bytes.slice(-4).some((byte, index) => byte !== hash[index]);
}

/** Whether the checksum of a wallet address is wrong, as after a typing error. */
export const isMistyped = (address: string) =>
  (ETHEREUM_ADDRESS.test(address) && isEthereumMistyped(address)) ||
  (TRON_ADDRESS.test(address) && isTronMistyped(address));
