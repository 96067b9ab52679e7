import { drawMap } from './maps';
import { drawModel } from './sheets';
import { recordSound } from './sounds';
import type { Job } from './world';

export async function draw(job: Job): Promise<unknown> {
  if ('sound' in job) return recordSound(job.sound);
  return 'map' in job ? drawMap(job.map) : drawModel(job.model);
}
