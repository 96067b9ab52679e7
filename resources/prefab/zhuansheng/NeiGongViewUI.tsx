/*
 * Fills the shared ladder page for `NeiGongView` with ten stars, a price, a note on the skill and
 * the player's model with a glow.
 */
import { on } from '#engine';
import { NeiGongView } from '#src/growth/body/NeiGongView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, Rich, SecondButton, Txt, VBox } from '#theme';
import { UIEffectComp } from '#ui';
import { LadderPage } from '../../pieces/growth';

/**
 * The note's column is held at its bottom edge and has no height, so longer texts make it grow
 * upwards, within the 90 kept by `noteHeight`.
 */
export default () => (
  <LadderPage
    view={<NeiGongView />}
    title="内功属性"
    action="升星"
    rise={on(NeiGongView, 'onRise')}
    stars={10}
    note={
      <VBox left={14} right={14} bottom={14} gap={4}>
        <Txt name="txtSkill" as="section" />
        <Txt name="txtSkillDesc" as="note" />
        <Txt name="txtDesc" as="note" />
      </VBox>
    }
    noteHeight={90}
    price={<Rich name="txtPrice" as="strong" />}
  >
    <UserModelComp />
    <Txt name="txtLevel" as="title" top={14} />
    <Box name="glow" top={76} height={1}>
      <UIEffectComp />
    </Box>
    <SecondButton text="规则" small right={14} top={12} click={on(NeiGongView, 'onHelp')} />
  </LadderPage>
);
