/*
 * Lays out the donation window: two gift cards on top, the donation log and contribution ranking
 * beneath them, and the guild's funds and one's own contribution along the bottom. Both cards come
 * from one local component and differ in index, currency and position.
 */
import { on } from '#engine';
import { DonorRow, GuildJuanXianUI } from '#src/guild/GuildJuanXianUI';
import {
  color,
  HBox,
  MainButton,
  type Money,
  money,
  Panel,
  Pic,
  Rank,
  Rich,
  Row,
  Scroll,
  Section,
  size,
  Txt,
  VBox,
  Window,
} from '#theme';
import { List } from '#ui';
import { Fact } from '../../pieces/guild';

/**
 * Width shared by the cards and the lower panels. The second card starts at 24 + 450 + 12 = 486
 * and ends at 936, while the ranking panel is placed 24 from the right edge; the two line up as
 * long as the window is 960 wide.
 */
const HALF = 450;

/**
 * Builds one donation card. The index ends every node name and is also passed to onDonate, so i =
 * 1 gives juan1, txt_gongxian1, txt_ziJin1, btnDonate1 and txt_num1, and its button calls onDonate
 * with 1. Changing an index therefore renames the nodes and alters what the handler receives.
 */
const Gift = ({ i, kind, left }: { i: number; kind: Money; left: number }) => (
  <Panel left={left} top={80} width={HALF} height={170}>
    <Pic frame={money[kind]} size={58} left={24} top={22} />
    <Txt name={`juan${i}`} as="headline" left={100} top={32} />
    <VBox left={100} bottom={16} gap={0}>
      <Fact label="个人贡献" name={`txt_gongxian${i}`} width={160} />
      <Fact label="帮会资金" name={`txt_ziJin${i}`} width={160} />
    </VBox>
    <MainButton
      name={`btnDonate${i}`}
      text="捐献"
      right={20}
      top={30}
      click={on(GuildJuanXianUI, 'onDonate', i)}
    />
    <HBox right={20} bottom={22} gap={6}>
      <Txt text="今日剩余" color={color.second} />
      <Rich name={`txt_num${i}`} as="strong" />
    </HBox>
  </Panel>
);

/**
 * The cards end at 80 + 170 = 250 and the lower panels start at 262, keeping the same 12 gap as
 * between the columns. The log text is HALF - 44 = 406 wide, inside a scroll of 450 - 16 - 22 =
 * 412.
 */
export default () => (
  <Window title="帮会捐献" {...size.growth}>
    <GuildJuanXianUI />
    <Gift i={0} kind="yuanbao" left={24} />
    <Gift i={1} kind="zuanshi" left={24 + HALF + 12} />
    <Panel left={24} top={262} bottom={64} width={HALF}>
      <Section text="捐献记录" left={16} top={12} width={HALF - 32} />
      <Scroll left={16} right={22} top={44} bottom={10} columns={1}>
        <Rich name="listjuanxian" width={HALF - 44} anchorX={0} align="left" />
      </Scroll>
    </Panel>
    <Panel right={24} top={262} bottom={64} width={HALF}>
      <Section text="贡献排行" left={16} top={12} width={HALF - 32} />
      <Scroll
        name="listRank"
        left={12}
        right={22}
        top={44}
        bottom={10}
        columns={1}
        gap={4}
        empty="还没有人捐献"
      >
        <List />
        <Row height={46}>
          <DonorRow />
          <Rank name="rankNum" left={8} />
          <Txt name="name" left={84} />
          <Txt name="gongxian" as="strong" right={16} />
        </Row>
      </Scroll>
    </Panel>
    <HBox left={28} bottom={24} gap={40}>
      <Fact label="帮会资金" name="txt_guildZiJin" width={190} />
      <Fact label="我的贡献" name="txt_nowGongxian" width={190} />
    </HBox>
  </Window>
);
