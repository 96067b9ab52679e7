/** Gift codes, each once for a character, and the code by which it invites others. */
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { perRole } from '../world';

const gifts: Readonly<Record<string, readonly (readonly [id: string, count: number])[]>> = {
  JIUZHOU666: [
    ['210003', 20],
    ['243001', 50],
  ],
  VIP888: [['280101', 10]],
  // For who follows a portal's account.
  GUANZHU: [['310115', 1]],
};
/** Codes of `ErrorData`. */
const [WRONG, USED] = [161, 162];

const used = perRole(() => new Set<string>());

export default {
  893: ({ strValue }, { role }) => {
    const code = strValue.trim().toUpperCase();
    const gift = Object.hasOwn(gifts, code) ? gifts[code] : null;
    if (!gift) throw new Refusal(WRONG);
    if (used(role).has(code)) throw new Refusal(USED);
    role.earn(gift);
    used(role).add(code);
    return null;
  },
  1087: (_request, { role }) => ({ strValue: `JZ${role.id.padStart(6, '0')}` }),
} satisfies Replies;
