/** What points at something of the interface; every guide is a copy of it. */
import { GuideComp } from '#src/guide/GuideComp';
import { Box, color, Pic, TipFrame, Txt } from '#theme';
import { TimerComp } from '#ui';

const WIDTH = 190;
const HEIGHT = 54;

/** By its side of the target: it points back at it. */
const arrows = [
  { x: WIDTH / 2 + 8, angle: 0 },
  { x: -WIDTH / 2 - 8, angle: 180 },
  { y: HEIGHT / 2 + 8, angle: 90 },
  { y: -HEIGHT / 2 - 8, angle: -90 },
];

export const GuideSign = () => (
  <Box name="guideNode" active={false}>
    <GuideComp />
    <Pic name="lockBorder" frame="common/cell-selected" />
    <Box name="contentNode" width={WIDTH + 24} height={HEIGHT + 24}>
      <TipFrame width={WIDTH} height={HEIGHT} />
      {arrows.map((place, i) => (
        <Pic name={`arrow_${i}`} frame="common/chevron" size={30} color={color.notice} {...place} />
      ))}
      <Txt name="txt" as="strong" size={18} color={color.notice} />
    </Box>
    <Pic name="bubbleNode" active={false}>
      <Txt name="txt" as="count" size={16}>
        <TimerComp />
      </Txt>
    </Pic>
  </Box>
);
