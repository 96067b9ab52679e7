/*
 * Builds the beast page on the shared step page: the beast before its gate, four slots around it,
 * stars, stage and a sideways list of beasts in the left panel, with skills and cost handed over
 * as props. `ShengShouView` takes the presses for rising, and the plus sign beside the cost calls
 * its `onMore`. The list's entries carry `BeastRow`.
 */
import { Button, Mask, on } from '#engine';
import { BeastRow, ShengShouView } from '#src/growth/body/ShengShouView';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Box, color, Figure, HBox, Panel, Pic, Rich, Scroll, Stars, Txt, times, VBox, whole } from '#theme';
import { List, UIEffectComp } from '#ui';
import { Slot } from '../../pieces/slot';
import { LEFT, StepPage } from '../../pieces/steps';

/** The gate and the pond before it; lower windows have less room for them. */
const SCENE = PlatformManager.isMobileGame ? 0.76 : 1;

/** At the corners of the beast's picture. */
const CELLS = [
  { left: 12, top: 104 },
  { right: 12, top: 104 },
  { left: 12, bottom: 108 },
  { right: 12, bottom: 108 },
];

/**
 * Lamp and text of a skill share a number, `mark0` with `txtSkill0` and `mark1` with `txtSkill1`.
 * The lamps start grey.
 */
const Skills = () => (
  <VBox left={14} bottom={12} gap={6}>
    <Txt name="txtTips" as="note" />
    {times(2, (i) => (
      <HBox gap={6}>
        <Pic name={`mark${i}`} frame="common/lamp-grey" size={16} />
        <Txt name={`txtSkill${i}`} as="note" width={288} />
      </HBox>
    ))}
  </VBox>
);

/**
 * The second child describes one beast's cell. The list reaches from 8 to 100 above the bottom,
 * which keeps it just below the title at 104 and the lower slots at 108; a taller list would run
 * into them.
 */
const BeastList = () => (
  <Scroll name="beasts" sideways left={12} right={12} bottom={8} height={92} gap={8} bar={null}>
    <List />
    <Box width={84} height={90}>
      <BeastRow />
      <Pic frame="common/row" {...whole} />
      <Pic name="selectedFlag" active={false} frame="common/row-selected" {...whole} />
      <Pic name="icon" size={56} top={6} />
      <Pic name="lock" frame="common/cell-lock" size={50} top={9} />
      <Txt name="txtState" as="note" size={14} bottom={4} />
    </Box>
  </Scroll>
);

/**
 * The scene shrinks towards its bottom edge because of `anchorY={0}`: at 0.76 its 320 by 290
 * become about 243 by 220, still standing at 112. Only the gate is inside the masked box and cut
 * off there; the beast is outside it and may reach beyond. Slots follow the order of CELLS, so
 * `cell0` is the upper left and `cell3` the lower right.
 */
export default () => (
  <StepPage
    view={<ShengShouView />}
    title="圣兽属性"
    action="升星"
    rise={on(ShengShouView, 'onRise')}
    note={<Skills />}
    noteHeight={120}
    price={
      <HBox gap={8}>
        <Rich name="txtCost" as="strong" />
        <Box width={56} height={50}>
          <Button click={on(ShengShouView, 'onMore')} />
          <Pic frame="common/plus" size={32} />
        </Box>
      </HBox>
    }
  >
    <Panel {...LEFT}>
      <Box bottom={112} width={320} height={290} anchorY={0} scaleX={SCENE} scaleY={SCENE}>
        <Box left={0} right={0} top={0} bottom={58}>
          <Mask />
          <Pic frame="windows/gate" top={0} />
        </Box>
        <Pic name="imgBeast" y={115} />
      </Box>
      <Figure name="txtStars" font="numeral" size={30} top={14} />
      <Stars name="stars" count={10} top={62} />
      <Pic frame="fades/ends" color={color.ink} opacity={215} width={260} height={36} bottom={106} />
      <HBox bottom={104} height={40} gap={8}>
        <Pic name="imgTitle" />
        <Figure name="txtStage" font="numeral" size={24} />
      </HBox>
      {CELLS.map((place, i) => (
        <Slot name={`cell${i}`} {...place} />
      ))}
      <BeastList />
      <Box name="effect" y={-20}>
        <UIEffectComp />
      </Box>
    </Panel>
  </StepPage>
);
