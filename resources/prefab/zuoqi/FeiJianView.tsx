/*
 * Sets up the shared look page for `FeiJianManager`, with a light as its picture.
 */
import { LightLookView } from '#src/growth/looks/LookView';
import { FeiJianManager } from '#src/growth/looks/lines';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { Light, LookPage } from '../../pieces/looks';

/**
 * `option` names the user setting this page works with.
 */
export default () => (
  <LookPage
    view={<LightLookView manager={FeiJianManager} isHidden />}
    title="器魂属性"
    stars={10}
    option={keys.feiJianUpLvSet}
  >
    <Light />
  </LookPage>
);
