import { MODELS } from '../../sandbox/art/models';
import { keepModel } from './kept';
import { drawMap } from './maps';
import { drawModel } from './sheets';
import { recordSound } from './sounds';
import type { Job } from './world';

/** To write down what a model looks like takes a while, too, so each worker does it for its own. */
export async function draw(job: Job): Promise<unknown> {
  if ('sound' in job) return recordSound(job.sound);
  if ('map' in job) return drawMap(job.map);
  const model = await drawModel(job.model);
  keepModel(MODELS[job.model]!, model);
  return model;
}
