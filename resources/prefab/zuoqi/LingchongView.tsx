/*
 * Sets up the shared look page for `LingChongManager`, with a dressed figure as its picture.
 */
import { FigureLookView } from '#src/growth/looks/LookView';
import { LingChongManager } from '#src/growth/looks/lines';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import { LookPage } from '../../pieces/looks';

/**
 * Manager and `option` key belong to the same line; change both together.
 */
export default () => (
  <LookPage
    view={<FigureLookView manager={LingChongManager} isDated />}
    title="灵宠属性"
    stars={10}
    option={keys.lingChongUpLvSet}
  >
    <UIDressComp />
  </LookPage>
);
