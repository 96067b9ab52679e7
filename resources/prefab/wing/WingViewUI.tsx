/*
 * Fills the shared LookPage with the wings: WingManager supplies the data, and a Light stands on
 * the page.
 */
import { LightLookView } from '#src/growth/looks/LookView';
import { WingManager } from '#src/growth/looks/lines';
import { Light, LookPage } from '../../pieces/looks';

export default () => (
  <LookPage view={<LightLookView manager={WingManager} looksAhead />} title="翅膀属性" stars={10}>
    <Light y={150} />
  </LookPage>
);
