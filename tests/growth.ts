/** Finds what grows with time: collections, and how many there are of each class. */
import { Session } from 'node:inspector';

const session = new Session();
session.connect();

/** What the debugger answers, which it does at once. */
function ask(method: string, params: object): any {
  let answer: any;
  session.post(method, params, (error, result) => {
    if (error) throw new Error(`${method}: ${error.message}`);
    answer = result;
  });
  return answer;
}

/** All objects that something still holds. */
function living(): object[] {
  const { objectId: prototypeObjectId } = ask('Runtime.evaluate', { expression: 'Object.prototype' }).result;
  const { objectId } = ask('Runtime.queryObjects', { prototypeObjectId }).objects;
  const found: { all: object[] } = { all: [] };
  Object.assign(globalThis, { found });
  ask('Runtime.callFunctionOn', { objectId, functionDeclaration: 'function () { found.all = this; }' });
  for (const id of [prototypeObjectId, objectId]) ask('Runtime.releaseObject', { objectId: id });
  return found.all.splice(0);
}

const nameOf = (one: unknown): string => {
  if (typeof one !== 'object' || !one) return String(one).slice(0, 40);
  const { name = '' } = Object.getPrototypeOf(one)?.constructor ?? {};
  return name === 'Object' ? `{ ${Object.keys(one).slice(0, 6).join(', ')} }` : name;
};

/** An entry that tells what a collection is for. */
function sampleOf(one: object): string {
  if (one instanceof Map) return [...one].slice(-1).flat().map(nameOf).join(' → ');
  return nameOf(Array.isArray(one) ? one.at(-1) : [...(one as Set<unknown>)].at(-1));
}

const isCollection = (one: object) => Array.isArray(one) || one instanceof Map || one instanceof Set;

function sizeOf(one: object): number {
  try {
    return Array.isArray(one) ? one.length : (one as Set<unknown>).size;
  } catch {
    // A prototype.
    return 0;
  }
}

/** Queues of Node.js, which end with null, and how far somebody has come in what: there is only so much of that. */
function mayGrow(one: object): boolean {
  if (Array.isArray(one)) return one.at(-1) === null;
  const [name, count] = one instanceof Map && sizeOf(one) ? [...one].at(-1)! : [];
  return typeof name === 'string' && typeof count === 'number';
}

/** Kept as text: lists of numbers would be found, too. */
const isRising = (sizes: string, rounds: number) => {
  const all = sizes.split(' ').map(Number);
  return all.length === rounds && all.every((size, i) => !i || size > all[i - 1]!);
};

/** One leak holds much. */
const MOST = 50;

/** What is larger after each of so many equal rounds than after the one before. */
export async function growing(rounds: number, play: () => Promise<void>): Promise<string[]> {
  const sizes = new WeakMap<object, string>();
  const grown: string[] = [];
  const note = (one: object, size: number, name: () => string) => {
    const all = `${sizes.get(one) ?? ''} ${size}`.trim();
    sizes.set(one, all);
    if (round === rounds && isRising(all, rounds)) grown.push(`${name()}: ${all}`);
  };
  let round = 1;
  for (; round <= rounds; round++) {
    await play();
    // Classes are known by their prototypes. Plain records and functions are too many: what keeps them grows, too.
    const counts = new Map<object, number>();
    for (const one of living()) {
      if (typeof one === 'function') continue;
      const kind = Object.getPrototypeOf(one);
      if (isCollection(one)) {
        if (!mayGrow(one)) note(one, sizeOf(one), () => `${kind.constructor.name} of ${sampleOf(one)}`);
      } else if (kind && kind !== Object.prototype) counts.set(kind, (counts.get(kind) ?? 0) + 1);
    }
    for (const [kind, count] of counts) note(kind, count, () => kind.constructor.name);
  }
  return grown.slice(0, MOST);
}
