import { Life } from '../engine';

/** Names whose values identify a player or open an account. */
const secretName =
  /token|ticket|^sign$|secret|passw|session|account|accid|open_?id|open_?key|pf_?key|user_?id|^g?uid$|^qid$|id_?card|real_?name|phone$/i;

/** A small number under "code" is a result, any other value a login code. */
function isSecret(name: string, value: unknown): boolean {
  return secretName.test(name) || (/^code$/i.test(name) && !/^-?\d{1,5}$/.test(String(value)));
}

/** `name=value` of addresses and forms, `"name":"value"` of JSON texts. */
const pairs = /(?<![\w-])([\w-]+)("?\s*[=:]\s*)("[^"]*"|[^&#?\s",;}]+)/g;

/**
 * The same value for the log, with the secrets in addresses, texts and records hidden. Records deeper than
 * `depth` levels are left out.
 */
export function mask(value: unknown, depth = 4): unknown {
  if (typeof value === 'string') {
    return value.replace(pairs, (pair, name, sign, text) =>
      isSecret(name, text) ? `${name}${sign}***` : pair,
    );
  }
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Error) return mask(value.stack ?? String(value));
  if (value instanceof Life) return String(value);
  if (ArrayBuffer.isView(value)) return `${value.byteLength} bytes`;
  if (depth === 0) return '…';
  if (Array.isArray(value)) return value.map((entry) => mask(entry, depth - 1));
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      isSecret(name, entry) ? '***' : mask(entry, depth - 1),
    ]),
  );
}
