/** Makes what git does not keep: pictures and message classes. Each step is quick when nothing changed. */
const steps = import.meta.glob<Record<string, () => unknown>>('./make/{pictures,proto}.ts', { eager: true });

export default async function make(): Promise<number> {
  for (const [file, name] of [
    ['./make/pictures.ts', 'makePictures'],
    ['./make/proto.ts', 'makeProto'],
  ] as const) {
    if (steps[file]) await steps[file][name]!();
    else console.log(`scripts/make: there is no ${file} yet`);
  }
  return 0;
}
