/** Makes what git does not keep. Each step is quick when nothing changed. */
import { makePictures } from './make/pictures';
import { makeProto } from './make/proto';

export default async function make(): Promise<number> {
  await Promise.all([makePictures(), makeProto()]);
  return 0;
}
