/*
 * Fills the shared ladder page for `YuanShenShowView`: the light and the figure go in as
 * `figures`, the description as the note, and the level, name picture and list button as children.
 */
import { on } from '#engine';
import { YuanShenShowView } from '#src/growth/spirit/YuanShenShowView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, Figure, HBox, Pic, Rich, SecondButton } from '#theme';
import { UIEffectComp } from '#ui';
import { LadderPage } from '../../pieces/growth';

/**
 * Light and figure both stand 84 above the bottom, so they must be raised or lowered together. The
 * light's effect has no id here.
 */
export default () => (
  <LadderPage
    view={<YuanShenShowView />}
    title="元神属性"
    action="升级"
    rise={on(YuanShenShowView, 'onRise')}
    note={<Rich name="txtDesc" as="note" left={14} bottom={14} width={312} />}
    noteHeight={84}
    figures={
      <>
        <Box name="light" bottom={84} scaleX={1.6} scaleY={1.6}>
          <UIEffectComp />
        </Box>
        {/* The spirit looks like its master, and can be seen through. */}
        <Box name="figure" bottom={84} opacity={150}>
          <UserModelComp />
        </Box>
      </>
    }
  >
    <HBox name="nameBox" top={12} height={46} gap={10}>
      <Figure name="txtLevel" font="numeral" size={30} />
      <Pic name="imgName" />
    </HBox>
    <SecondButton text="一览" small right={14} bottom={12} click={on(YuanShenShowView, 'onList')} />
  </LadderPage>
);
