/*
 * Shows a fan of five card backs above a headline and a skill, with a price and a button in the
 * footer that calls onLearn of TuJianJiHuoView.
 */
import { on } from '#engine';
import { TuJianJiHuoView } from '#src/cards/TuJianJiHuoView';
import {
  Box,
  Footer,
  HBox,
  MainButton,
  money,
  Panel,
  Pic,
  Rich,
  Shine,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { UIEffectComp } from '#ui';
import { SoulSkill } from '../../pieces/cards';

/**
 * The fan is worked out from i - 2, so the middle card stands upright at 0. For i = 0 this gives x
 * -224, y -36 and angle 16, and for i = 4 x 224, y -36 and angle -16; the square makes both sides
 * drop alike.
 */
export default () => (
  <Box {...whole}>
    <TuJianJiHuoView />
    <Panel left={0} right={0} top={0} bottom={62}>
      <VBox gap={30} across="center">
        <Box width={600} height={200}>
          <Shine size={420} />
          {times(5, (i) => (
            <Pic
              frame="cards/back"
              width={126}
              height={176}
              x={(i - 2) * 112}
              y={-9 * (i - 2) ** 2}
              angle={(2 - i) * 8}
            />
          ))}
        </Box>
        <Txt as="headline" text="妖魔的名字，写进图鉴，风就吹不走了" />
        <SoulSkill name="skill" width={560}>
          <Box name="glow">
            <UIEffectComp />
          </Box>
        </SoulSkill>
      </VBox>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox gap={6}>
        <Pic frame={money.yuanbao} size={30} />
        <Rich name="txtPrice" as="strong" size={18} />
      </HBox>
      <MainButton name="btnLearn" text="激活" click={on(TuJianJiHuoView, 'onLearn')} />
    </Footer>
  </Box>
);
