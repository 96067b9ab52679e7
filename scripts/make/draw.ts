import { drawMap } from './maps';
import { drawModel } from './sheets';
import type { Job } from './world';

export const draw = (job: Job): Promise<unknown> => ('map' in job ? drawMap(job.map) : drawModel(job.model));
