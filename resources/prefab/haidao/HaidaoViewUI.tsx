/*
 * Lays out a boss page in three parts: a menu on the left, a stage with three figures in the
 * middle, and rules, drops and the entry button on the right. The positions in PLACES drive the
 * figures and their name plates, so moving a place moves both.
 */
import { on } from '#engine';
import { HaidaoView } from '#src/bosses/garden/HaidaoView';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import { Box, Grid, Item, MainButton, Pic, Rich, Section, Stage, Txt, whole } from '#theme';
import { ListMenu } from '../../pieces/workshop';

/** One stands in the gate, two more on floating rocks behind it. */
const PLACES = [
  { x: 0, bottom: 70, scaleX: 0.55, scaleY: 0.55 },
  { x: -100, bottom: 236, scaleX: 0.45, scaleY: 0.45 },
  { x: 100, bottom: 236, scaleX: 0.45, scaleY: 0.45 },
];

/**
 * The stage's insets follow its neighbours: 180 + 12 = 192 on the left and 274 + 12 = 286 on the
 * right. Figures are listed from back to front: the rocks, then models 1 and 2, then model 0,
 * which stands nearest, and the plates last. Plates hang 30 below their figure, at 40 for the
 * front one and 206 for the others. Rocks exist for places 1 and 2 alone and keep their own bottom
 * of 220.
 */
export default () => (
  <Box {...whole}>
    <HaidaoView />
    <ListMenu name="list" width={180} left={0} top={0} bottom={0} />
    <Stage
      left={192}
      right={286}
      top={0}
      bottom={0}
      width={undefined}
      height={undefined}
      figures={[
        [1, 2].map((i) => (
          <Pic
            name={`rock${i}`}
            frame="windows/stage-floor"
            x={PLACES[i]!.x}
            bottom={220}
            width={118}
            height={28}
          />
        )),
        [1, 2, 0].map((i) => (
          <Box name={`model${i}`} {...PLACES[i]}>
            <UIDressComp />
          </Box>
        )),
        PLACES.map(({ x, bottom }, i) => (
          <Txt name={`plate${i}`} as="strong" outline x={x} bottom={bottom - 30} />
        )),
      ]}
    />
    <Box right={0} width={274} top={0} bottom={0}>
      <Section text="玩法说明" width={274} top={0} />
      <Rich name="txtDesc" width={266} align="left" left={4} top={32} />
      <Section text="丰厚掉落" width={274} bottom={258} />
      <Grid left={0} width={274} bottom={116} height={132}>
        <Item name="cell0" size={62} />
      </Grid>
      <Rich name="txtCount" as="note" right={0} bottom={62} />
      <MainButton name="gotoBtn" text="前往桃源" right={0} bottom={0} click={on(HaidaoView, 'onGo')} />
    </Box>
  </Box>
);
