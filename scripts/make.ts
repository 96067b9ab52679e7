/** Makes what git does not keep. Each step is quick when nothing changed. */
import { makeCover } from './make/cover';
import { makeFonts } from './make/fonts';
import { makeNames } from './make/names';
import { makePictures } from './make/pictures';
import { makeProto } from './make/proto';
import { makeWorld } from './make/world';

export default async function make(): Promise<number> {
  makeCover();
  makeNames();
  await Promise.all([makeFonts(), makePictures(), makeProto(), makeWorld()]);
  return 0;
}
