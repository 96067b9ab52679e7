/*
 * Lays out the popup for taking a guild escort: the cart on a stage, four reward cells, a
 * description, the remaining count and the button that calls onTake.
 */
import { on } from '#engine';
import { BangHuiYaBiaoDlg } from '#src/sieges/BangHuiYaBiaoDlg';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import { Box, color, HBox, Item, MainButton, Popup, Rich, Section, Stage, Txt, times } from '#theme';

/**
 * The parts are stacked by fixed offsets: the stage ends at 66 + 246 = 312, the title follows at
 * 324, and the cells span 356 to 416, just above the description at 426. A taller stage means
 * moving all below it.
 */
export default () => (
  <Popup title="帮会押镖" width={560} height={566}>
    <BangHuiYaBiaoDlg />
    <Stage low left={24} right={24} top={66} height={246} width={undefined}>
      <Box name="cart" bottom={60}>
        <UIDressComp />
      </Box>
    </Stage>
    <Section text="押镖奖励" left={28} top={324} width={504} />
    <HBox left={28} top={356} gap={10}>
      {times(4, (i) => (
        <Item name={`cell${i}`} size={60} />
      ))}
    </HBox>
    <Rich name="txtDesc" as="note" align="left" left={28} top={426} width={504} />
    <HBox left={28} bottom={34} gap={8}>
      <Txt text="剩余次数" color={color.second} />
      <Rich name="txtCount" />
    </HBox>
    <MainButton
      name="btnTake"
      caption="Label"
      text="接取镖车"
      right={24}
      bottom={24}
      click={on(BangHuiYaBiaoDlg, 'onTake')}
    />
  </Popup>
);
