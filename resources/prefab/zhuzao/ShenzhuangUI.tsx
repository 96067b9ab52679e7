/*
 * Sets up the shared forge page for awakening.
 */
import { CraftView } from '#src/forge/CraftView';
import { ForgePage } from '../../pieces/forge';

export default () => (
  <ForgePage view={<CraftView craft="awakening" rules="juexing" />} title="神装属性" action="提升" />
);
