/*
 * Sets a guild-style name text on a plate that carries HeadItem.
 */
import { HeadItem } from '#src/world/head/HeadItem';
import { Txt } from '#theme';
import { Plate } from '../../pieces/head';

export default () => (
  <Plate>
    <HeadItem />
    <Txt name="txtName" as="guild" />
  </Plate>
);
