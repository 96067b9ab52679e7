/*
 * Sets up the shared forge page for tempering, with four places and a note.
 */
import { CuilianView } from '#src/forge/CuilianView';
import { ForgePage, Learnt } from '../../pieces/forge';

/**
 * Names begin at index 1, up to 4.
 */
const hints = ['', '斗笠', '盾牌', '血玉', '魂珠'];

export default () => (
  <ForgePage
    view={<CuilianView craft="tempering" rules="cuilian" hints={hints} />}
    title="淬炼属性"
    action="淬炼"
    places={4}
    empty="佩戴斗笠、盾牌、血玉或魂珠后可淬炼"
    note={<Learnt />}
    noteHeight={128}
  />
);
