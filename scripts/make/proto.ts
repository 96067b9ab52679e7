/** Makes a class for every record of the protocol, and `MsgId` with what each message says. */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import protobuf from 'protobufjs';

const TARGET = 'src/net/proto';

/**
 * `kind` and `initial` are pieces of source text that go into the made classes unchanged, hence
 * the quotes within quotes.
 */
const SCALARS: Record<string, { kind: string; type: string; initial: string }> = {
  string: { kind: "'text'", type: 'string', initial: "''" },
  int32: { kind: "'int'", type: 'number', initial: '0' },
  double: { kind: "'double'", type: 'number', initial: '0' },
};

/** Of a message without fields, and of one that does not travel that way. */
const NO_BODY = { Empty: true, Never: true };

export function makeProto(): void {
  const records = read('proto/game.proto').lookup('gamepb') as protobuf.Namespace;
  const calls = read('proto/messages.proto').lookupService('gamepb.Game');
  mkdirSync(TARGET, { recursive: true });
  keep('messages.ts', classesOf(records));
  keep('MsgId.ts', idsOf(calls, records));
}

function read(file: string): protobuf.Root {
  try {
    // `keepCase` leaves field names as the protocol writes them instead of turning them into camel
    // case. The comment mode lets plain `//` comments count too, and `idsOf` demands one for each
    // call.
    return protobuf.parse(readFileSync(file, 'utf8'), { keepCase: true, alternateCommentMode: true }).root;
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`);
  }
}

/** A file that stays as it is wakes nobody who watches it. */
function keep(name: string, made: string): void {
  const file = `${TARGET}/${name}`;
  // Also true for a first run: without the file there is nothing to compare, and it is written.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== made) writeFileSync(file, made);
}

/** The classes of a protocol file as TypeScript, each after those that it holds. */
function classesOf(messages: protobuf.Namespace): string {
  // Keeps the order in which classes were finished, and that is their order in the file. If A has
  // a field of type B, `add(A)` finishes B first. A's static `fields` names B as a value, which
  // would throw if B's class came later.
  const made = new Map<string, string>();
  const begun = new Set<string>();

  function add(message: protobuf.Type): void {
    if (made.has(message.name)) return;
    // Begun but not yet made means that we are still inside it, as when A holds B and B holds A:
    // no order would suit both.
    if (begun.has(message.name)) throw new Error(`${message.name} holds itself`);
    begun.add(message.name);
    const lines = message.fieldsArray.map((field) => {
      const record = messages.get(field.type);
      if (record instanceof protobuf.Type) add(record);
      else if (!SCALARS[field.type]) throw new Error(`${message.name}.${field.name}: no type ${field.type}`);
      return declare(field);
    });
    const rows = message.fieldsArray.map(({ id, name, type, repeated }) => {
      // A scalar gives a quoted word, a record the bare name of its class. A repeated `int32`
      // called `ids` with number 2 becomes `[2, 'ids', ['int']]`.
      const kind = SCALARS[type]?.kind ?? type;
      return `[${id}, '${name}', ${repeated ? `[${kind}]` : kind}]`;
    });
    const fields = `static readonly fields: readonly FieldRow[] = [${rows.join(', ')}];`;
    made.set(message.name, [`export class ${message.name} {`, ...lines, `  ${fields}`, '}'].join('\n'));
  }
  for (const message of messages.nestedArray) add(message as protobuf.Type);

  const head =
    "// Made from proto/game.proto by `npm run make`.\nimport type { FieldRow } from '../message';";
  return [head, ...made.values(), ''].join('\n');
}

/**
 * The order of the cases matters: a repeated field is an empty list whatever it holds, and a
 * record starts as null. An optional scalar starts as undefined, so that a missing value differs
 * from 0 or an empty text. The others get their type from their initial value.
 */
function declare({ name, type, repeated, options }: protobuf.Field): string {
  const scalar = SCALARS[type];
  if (repeated) return `  ${name}: ${scalar?.type ?? type}[] = [];`;
  if (!scalar) return `  ${name}: ${type} | null = null;`;
  if (options?.['proto3_optional']) return `  ${name}: ${scalar.type} | undefined = undefined;`;
  return `  ${name} = ${scalar.initial};`;
}

/** `MsgId`, and the classes of each message, under the words that say what it means. */
function idsOf(calls: protobuf.Service, records: protobuf.Namespace): string {
  const names: string[] = [];
  const types: string[] = [];
  const rows: string[] = [];
  for (const { name, comment, requestType, responseType } of calls.methodsArray) {
    // `C2S_15` leaves `15`, which goes into the made code as a number, not as text.
    const id = name.slice('C2S_'.length);
    if (!comment) throw new Error(`proto/messages.proto does not say what ${name} means`);
    for (const type of [requestType, responseType])
      if (!(type in NO_BODY) && !records.get(type))
        throw new Error(`${name} in proto/messages.proto: proto/game.proto has no record "${type}"`);
    const words = `  /**\n${comment.replace(/^/gm, '   * ')}\n   */`;
    for (const [way, type] of [
      ['C2S', requestType],
      ['S2C', responseType],
    ])
      if (type !== 'Never') names.push(`${words}\n  ${way}_${id}: ${id},`);
    // `Empty` and `Never` both give null here, but only `Never` leaves out the name above. A call
    // `C2S_7` with `Empty` as request and `Never` as reply yields `C2S_7: 7`, no `S2C_7`, and the
    // row `[7, null, null]`.
    const [request, reply] = [requestType, responseType].map((type) =>
      type in NO_BODY ? 'null' : `pb.${type}`,
    );
    types.push(`${words}\n  readonly ${id}: readonly [request: ${request}, reply: ${reply}];`);
    rows.push(`  [${id}, ${request}, ${reply}],`);
  }
  return [
    '// Made from proto/messages.proto by `npm run make`.',
    "import type { MessageClass } from '../message';",
    "import * as pb from './messages';",
    '/** The ids of all messages: `C2S_15` is sent to the server, `S2C_15` comes from it; both are 15. */',
    'export const MsgId = {',
    ...names,
    '} as const;',
    'export type MsgId = (typeof MsgId)[keyof typeof MsgId];',
    '/** What a request and its reply hold, by id. */',
    'export interface Bodies {',
    ...types,
    '}',
    'export const CLASSES: readonly (readonly [id: number, request: MessageClass | null, reply: MessageClass | null])[] = [',
    ...rows,
    '];',
    '',
  ].join('\n');
}
