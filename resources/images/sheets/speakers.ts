/** Those who speak most, beside their words. */
import { portrait, type Speaker } from '../speakers';
import type { Mood } from '../speakers/face';
import type { PictureRow, SheetSource } from '../svg';

/**
 * A speaker without a mood passes undefined on, which leaves the choice of face to the portrait.
 */
const face = (name: Speaker, mood?: Mood): PictureRow => [160, 160, null, portrait(name, mood)];

/**
 * The key is the picture's name and need not be that of the speaker: xianweng has two pictures,
 * and the one called xianweng-cough is drawn with the mood fib.
 */
export default {
  step: 2,
  pictures: {
    ache: face('ache'),
    xianweng: face('xianweng', 'calm'),
    'xianweng-cough': face('xianweng', 'fib'),
    yueheng: face('yueheng'),
    tiewuxin: face('tiewuxin'),
    xinglin: face('xinglin'),
    xuanzhen: face('xuanzhen'),
    laoqin: face('laoqin'),
    tongling: face('tongling'),
    gongcheng: face('gongcheng'),
    zhanggui: face('zhanggui'),
    lingshuang: face('lingshuang'),
    yunshang: face('yunshang'),
    mijing: face('mijing'),
  },
} satisfies SheetSource;
