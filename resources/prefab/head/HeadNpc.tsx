/*
 * Puts a title, a level line and a name on a plate with HeadNpc, the name coloured from entry 1 of
 * quality.
 */
import { HeadNpc } from '#src/world/head/HeadNpc';
import { color, quality, Txt } from '#theme';
import { Plate, Title } from '../../pieces/head';

export default () => (
  <Plate>
    <HeadNpc />
    <Title name="imgTitle" />
    <Txt name="txtLevel" as="guild" color={color.second} />
    <Txt name="txtName" as="plate" color={quality[1]} />
  </Plate>
);
