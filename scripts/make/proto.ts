/** Makes a class for every message of the protocol file. */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import protobuf from 'protobufjs';

const SOURCE = 'proto/game.proto';
const TARGET = 'src/net/proto/messages.ts';

const SCALARS: Record<string, { kind: string; type: string; initial: string }> = {
  string: { kind: "'text'", type: 'string', initial: "''" },
  int32: { kind: "'int'", type: 'number', initial: '0' },
  double: { kind: "'double'", type: 'number', initial: '0' },
};

export async function makeProto(): Promise<void> {
  const made = classesOf(readFileSync(SOURCE, 'utf8'));
  if (existsSync(TARGET) && readFileSync(TARGET, 'utf8') === made) return;
  mkdirSync('src/net/proto', { recursive: true });
  writeFileSync(TARGET, made);
}

/** The classes of a protocol file as TypeScript, each after those that it holds. */
function classesOf(source: string): string {
  const { root, package: name } = protobuf.parse(source, { keepCase: true });
  const messages = root.lookup(name!) as protobuf.Namespace;
  const made = new Map<string, string>();
  const begun = new Set<string>();

  function add(message: protobuf.Type): void {
    if (made.has(message.name)) return;
    if (begun.has(message.name)) throw new Error(`${message.name} holds itself`);
    begun.add(message.name);
    const lines = message.fieldsArray.map((field) => {
      const record = messages.get(field.type);
      if (record instanceof protobuf.Type) add(record);
      else if (!SCALARS[field.type]) throw new Error(`${message.name}.${field.name}: no type ${field.type}`);
      return declare(field);
    });
    const rows = message.fieldsArray.map(({ id, name, type, repeated }) => {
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

function declare({ name, type, repeated, options }: protobuf.Field): string {
  const scalar = SCALARS[type];
  if (repeated) return `  ${name}: ${scalar?.type ?? type}[] = [];`;
  if (!scalar) return `  ${name}: ${type} | null = null;`;
  if (options?.['proto3_optional']) return `  ${name}: ${scalar.type} | undefined = undefined;`;
  return `  ${name} = ${scalar.initial};`;
}
