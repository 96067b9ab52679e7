/*
 * Builds a boss page in three parts: a list of floors, a stage, and a side column with the boss's
 * state, loot and the challenge button. FloorRow sits on the selectable row, while the rules, pin
 * and challenge presses go to FuLiBossView on the root box.
 */
import { on } from '#engine';
import { FloorRow, FuLiBossView } from '#src/bosses/lists/FuLiBossView';
import { Box, color, MainButton, Row, SecondButton, Section, Txt, whole } from '#theme';
import { TimerComp } from '#ui';
import { BossList, BossSide, BossStage, Fact, Facts, Loot, Pin, PinToggle } from '../../pieces/bosses';

/**
 * The side column is filled from both ends: the facts hang from the top, while loot, tries and
 * helps stand 116, 86 and 60 from the bottom, over the button at 0. More facts would grow towards
 * the loot.
 */
export default () => (
  <Box {...whole}>
    <FuLiBossView />
    <BossList>
      <Row height={54} selectable>
        <FloorRow />
        <Txt name="txt" as="tab" left={16} />
        <Pin />
      </Row>
    </BossList>
    <BossStage>
      <Txt name="txtEntry" as="note" color={color.bad} top={50} />
      <SecondButton
        name="btnRules"
        small
        text="规则"
        left={10}
        bottom={12}
        click={on(FuLiBossView, 'onRules')}
      />
      <PinToggle click={on(FuLiBossView, 'onPin')} />
    </BossStage>
    <BossSide>
      <Section text="首领状态" width={274} top={0} />
      <Facts left={4} top={34}>
        <Fact label="生命" name="txtLife" />
        <Fact label="重生" name="txtBack">
          <TimerComp />
        </Fact>
        <Fact label="归属" name="txtOwner" />
      </Facts>
      <Loot bottom={116} />
      <Txt name="txtTries" as="note" color={color.second} left={4} bottom={86} />
      <Txt name="txtHelps" as="note" color={color.second} left={4} bottom={60} />
      <MainButton name="btnGo" text="挑战" right={0} bottom={0} click={on(FuLiBossView, 'onChallenge')} />
    </BossSide>
  </Box>
);
