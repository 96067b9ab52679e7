/*
 * Lays out the page of the gem tower: floors at the left, a stage in the middle, and the rules,
 * loot and entry at the right. The view component sits at the root and takes the arrows, the rules
 * and the entry button, while each floor row has its own FloorRow and timer.
 */
import { on } from '#engine';
import { BaoShiBaoTaView, FloorRow } from '#src/bosses/towers/BaoShiBaoTaView';
import { Arrow, Box, color, HBox, MainButton, Row, SecondButton, Section, Txt, whole } from '#theme';
import { TimerComp } from '#ui';
import { BossList, BossSide, BossStage, Loot } from '../../pieces/bosses';

/**
 * Loot is given top and bottom, both 112, and an explicit undefined height, so that its extent
 * follows from the two edges and the panel's height.
 */
export default () => (
  <Box {...whole}>
    <BaoShiBaoTaView />
    <BossList>
      <Row height={62} selectable>
        <FloorRow />
        <Txt name="txtFloor" as="strong" color={color.section} left={14} top={9} />
        <Txt name="txtName" as="strong" left={14} bottom={8} />
        <Txt name="txtState" as="note" right={12}>
          <TimerComp />
        </Txt>
      </Row>
    </BossList>
    <BossStage>
      <Txt name="txtStage" color={color.section} top={46} />
      <Arrow name="btnLeft" back y={-30} click={on(BaoShiBaoTaView, 'onLeft')} />
      <Arrow name="btnRight" y={-30} click={on(BaoShiBaoTaView, 'onRight')} />
      <SecondButton text="规则" small left={10} bottom={12} click={on(BaoShiBaoTaView, 'onRules')} />
    </BossStage>
    <BossSide>
      <Section text="登塔" width={274} top={0} />
      <Txt
        text="掷出几点，便登上几层。层层有守卫，每隔几层有首领，五十层藏着神秘转盘。"
        color={color.second}
        width={266}
        align="left"
        left={4}
        top={34}
      />
      <Loot top={112} bottom={112} height={undefined} />
      <HBox right={0} bottom={64} gap={8}>
        <Txt text="今日剩余免费次数" color={color.second} />
        <Txt name="txtFree" as="strong" />
      </HBox>
      <MainButton name="btnGo" text="进入宝石塔" right={0} bottom={0} click={on(BaoShiBaoTaView, 'onGo')} />
    </BossSide>
  </Box>
);
