/*
 * Builds a drum page where each entry of RING becomes a box on a circle round the draw button. The
 * entry picks the box's pictures and its index gives the name, so reordering RING changes which
 * multiplier item0 shows.
 */
import { on } from '#engine';
import { ChouJiangTeHuiView, RING } from '#src/activities/draws/ChouJiangTeHuiView';
import { Box, MainButton, Pic, Rich, VBox } from '#theme';
import { PosterPage, Toy } from '../../../pieces/draws';

const RADIUS = 158;

export default () => (
  <PosterPage view={<ChouJiangTeHuiView />} facts={<Rich name="txt_cz" width={350} align="left" outline />}>
    <Toy name="panel_item" skip={on(ChouJiangTeHuiView, 'onSkip')}>
      <Pic frame="drum/drum" />
      {RING.map((times, i) => {
        // Sine goes to x and cosine to y, so entry 0 stands at (0, 158) and a quarter turn leads
        // to (158, 0).
        const turn = (i / RING.length) * 2 * Math.PI;
        return (
          <Box
            name={`item${i}`}
            width={86}
            height={86}
            x={Math.sin(turn) * RADIUS}
            y={Math.cos(turn) * RADIUS}
          >
            <Pic frame={`drum/x${times}`} />
            <Pic name="hf_num_select" frame={`drum/x${times}-on`} active={false} />
          </Box>
        );
      })}
      <VBox gap={8} across="center">
        <Rich name="txt_cishu" />
        <MainButton name="btn_cj" text="抽奖" click={on(ChouJiangTeHuiView, 'onDraw')} />
        <Rich name="txt_cost" />
      </VBox>
    </Toy>
  </PosterPage>
);
