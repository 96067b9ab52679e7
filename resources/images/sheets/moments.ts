/** One golden word for each great moment of an actor. */
import { centred, golden } from '../gilt';
import type { PictureRow, SheetSource } from '../svg';

const word = (text: string): PictureRow => [96, 96, null, centred(golden(text, 0, 0, 66))];

export default {
  step: 2,
  pictures: { level: word('升'), skill: word('悟'), find: word('珍'), slain: word('斩') },
} satisfies SheetSource;
