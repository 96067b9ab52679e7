/*
 * Builds a plate with HeadPlayer, three title nodes, a row of four kill pictures, guild, name,
 * life and power. Each kill picture takes its name from its index. The row and the icon nested in
 * the name start inactive.
 */
import { HeadPlayer } from '#src/world/head/HeadPlayer';
import { HBox, Pic, Txt, times } from '#theme';
import { Life, Plate, ThinBar, Title } from '../../pieces/head';

export default () => (
  <Plate>
    <HeadPlayer />
    <Title name="title1" />
    <Title name="title0" />
    <Title name="fengHaoNode" />
    <HBox name="titleKillNode" height={26} gap={3} active={false}>
      {times(4, (i) => (
        <Pic name={`img${i}`} frame="head/kill" />
      ))}
    </HBox>
    <Txt name="txtGuildName" as="guild" />
    <Txt name="txtName" as="plate">
      <Pic name="qq_icon" left={-25} width={22} height={18} active={false} />
    </Txt>
    <Life frame="head/life" />
    <ThinBar name="barMp" frame="head/power" />
  </Plate>
);
