/*
 * Lays out the offer that doubles the buy-back reward, with a countdown and a button that reports
 * to DoubleView.
 */
import { on } from '#engine';
import { DoubleView } from '#src/workshop/DoubleView';
import { Box, MainButton, Panel, Pic, Shine, Txt, whole } from '#theme';
import { TimerComp } from '#ui';

/**
 * The bg picture is given no frame here and is declared after the shine and the two packets, but
 * before the texts and the button.
 */
export default () => (
  <Panel {...whole}>
    <DoubleView />
    <Shine size={380} y={90} />
    <Pic frame="packets/closed" x={-46} y={84} angle={10} />
    <Pic frame="packets/closed" x={46} y={90} angle={-8} />
    <Pic name="bg" {...whole} />
    <Txt as="headline" text="激活后，每件装备可再领一次红包" y={-50} />
    <Box bottom={40}>
      <Txt name="time" as="strong" y={86}>
        <TimerComp />
      </Txt>
      <MainButton name="buy" text="激活" width={180} y={32} click={on(DoubleView, 'onBuy')} />
    </Box>
  </Panel>
);
