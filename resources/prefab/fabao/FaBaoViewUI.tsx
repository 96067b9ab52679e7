/*
 * The shared look page set up for one artifact line: ten stars, a skill note below the attributes
 * and a light on the stage.
 */
import { ArtifactLookView } from '#src/growth/looks/LookView';
import { FaBaoManager } from '#src/growth/looks/lines';
import { Rich } from '#theme';
import { Light, LookPage } from '../../pieces/looks';

export default () => (
  <LookPage
    view={<ArtifactLookView manager={FaBaoManager} looksAhead />}
    title="法宝属性"
    stars={10}
    note={<Rich name="txtSkill" as="note" left={14} bottom={14} width={312} />}
    noteHeight={84}
  >
    <Light />
  </LookPage>
);
