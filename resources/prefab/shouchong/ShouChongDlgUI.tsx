/*
 * Builds the first-recharge window: a banner with an effect, tabs for three days, the chosen day's
 * goods and one claim button wired to ShouChongDlg.onGet. The parts are stacked by fixed offsets,
 * so a change of height in one means moving those below it.
 */
import { on } from '#engine';
import { ShouChongDlg } from '#src/commerce/ShouChongDlg';
import { Box, HBox, Item, MainButton, Painting, Panel, RedDot, Section, TopTabs, Window } from '#theme';
import { UIEffectComp } from '#ui';

/**
 * From the top, the banner ends at 76 + 200 = 276, the tabs start at 286 and the goods panel spans
 * 326 to 456. At 72 wide with gaps of 14, eight cells from left 20 end at 694 of the panel's 712.
 */
export default () => (
  <Window title="首充好礼" width={760} height={560}>
    <ShouChongDlg />
    <Painting name="img_ad" left={24} right={24} top={76} height={200}>
      <Box name="nodeEffect" x={250} y={10}>
        <UIEffectComp />
      </Box>
    </Painting>
    <TopTabs name="tab" left={30} top={286} tabs={['第一天', '第二天', '第三天']} />
    <Panel left={24} right={24} top={326} height={130}>
      <Section text="领取内容" left={18} top={10} width={500} />
      <HBox name="itembox" left={20} bottom={14} gap={14}>
        <Item name="cell0" size={72} />
      </HBox>
    </Panel>
    <MainButton
      name="btnget"
      caption="btnLabel"
      width={190}
      right={24}
      bottom={26}
      click={on(ShouChongDlg, 'onGet')}
    >
      <RedDot />
      <Box name="btnEffect">
        <UIEffectComp />
      </Box>
    </MainButton>
  </Window>
);
