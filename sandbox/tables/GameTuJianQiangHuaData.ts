/** The same for strengthening, which costs the essence of other cards. */
import { ladder } from './GameTuJianUpLvData';
import { ESSENCE } from './ItemData.cards';

export default ladder(20, ({ rank }, lv) => ({ need: [ESSENCE, 2 * rank * (lv + 1)], times: 0.6 * lv }));
