/*
 * Configures the common forge page for ascension, leaving its optional settings out.
 */
import { CraftView } from '#src/forge/CraftView';
import { ForgePage } from '../../pieces/forge';

export default () => (
  <ForgePage view={<CraftView craft="ascension" rules="juexing" />} title="飞升属性" action="飞升" />
);
