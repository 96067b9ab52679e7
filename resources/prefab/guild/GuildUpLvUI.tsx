/*
 * Lays out the guild upgrade window, with the present level's bonuses beside those of the next and
 * the cost in guild funds below.
 */
import { on } from '#engine';
import { GuildUpLvUI } from '#src/guild/GuildUpLvUI';
import { Box, color, Footer, HBox, MainButton, Panel, Pic, Rich, SecondButton, Txt, Window } from '#theme';
import { Attributes } from '../../pieces/guild';

/**
 * The right box is WIDTH + 68 = 330 wide, and 24 + 262 + 330 + 24 fills the window's 640 exactly.
 * The extra 68 is the strip where the chevron stands between the panels.
 */
const WIDTH = 262;

/**
 * The chevron lives inside nextNode, so hiding that node at the highest level removes arrow and
 * panel together and clears the space for ManJiNode, which starts inactive.
 */
export default () => (
  <Window title="帮会升级" width={640} height={460}>
    <GuildUpLvUI />
    <Panel left={24} top={80} bottom={86} width={WIDTH}>
      <Txt name="txt_nowlv" as="headline" top={12} />
      <Attributes name="listAtt1" left={14} right={14} top={56} bottom={10} />
    </Panel>
    <Box name="nextNode" right={24} top={80} bottom={86} width={WIDTH + 68}>
      <Pic frame="common/chevron" color={color.gilt} left={24} size={26} />
      <Panel right={0} top={0} bottom={0} width={WIDTH}>
        <Txt name="txt_nextlv" as="headline" top={12} />
        <Attributes name="listAtt2" left={14} right={14} top={56} bottom={10} />
      </Panel>
    </Box>
    <Txt name="ManJiNode" as="headline" text="已达最高等级" right={90} y={0} active={false} />
    <Footer name="downNode">
      <HBox left={0}>
        <Txt text="帮会资金" />
        <Rich name="txt_use_par" as="strong" />
      </HBox>
      <SecondButton name="btnQuit" text="取消" click={on(GuildUpLvUI, 'onClickCloseBtn')} />
      <MainButton name="guildup_upBtn" text="升级" click={on(GuildUpLvUI, 'onUpLvBtn')} />
    </Footer>
  </Window>
);
