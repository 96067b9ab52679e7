/*
 * Stacks a title, a guild line, a name and a life bar on one plate that carries HeadMonster; the
 * timer is nested in the name text.
 */
import { HeadMonster } from '#src/world/head/HeadMonster';
import { Txt } from '#theme';
import { TimerComp } from '#ui';
import { Life, Plate, Title } from '../../pieces/head';

export default () => (
  <Plate>
    <HeadMonster />
    <Title name="titleNode" />
    <Txt name="txtGuild" as="guild" />
    <Txt name="txtName" as="plate">
      <TimerComp />
    </Txt>
    <Life frame="head/blood" />
  </Plate>
);
