/*
 * Configures the common forge page for enchanting, with a note below.
 */
import { CuilianView } from '#src/forge/CuilianView';
import { ForgePage, Learnt } from '../../pieces/forge';

/**
 * One hint for each of the six places, in order.
 */
const hints = ['龙魂', '斗笠', '盾牌', '血玉', '魂珠', '内甲'];

export default () => (
  <ForgePage
    view={<CuilianView craft="enchanting" rules="lhfumo" hints={hints} />}
    title="附魔属性"
    action="附魔"
    places={6}
    empty="佩戴幽冥配饰后可附魔"
    note={<Learnt />}
    noteHeight={128}
  />
);
