/*
 * Shows a sideways list of cells with an icon, a cooldown and a caption. A click anywhere on a
 * cell calls onCast of its RiteCell.
 */
import { Button, on } from '#engine';
import { JitanSkillDlg, RiteCell } from '#src/sieges/JitanSkillDlg';
import { Box, Caption, Cooling, HudPlate, Scroll } from '#theme';
import { DialogLayer, List } from '#ui';
import { overBubbles, SkillIcon } from '../../pieces/skills';

/**
 * Side of the icon and width of a cell. The plate leaves 298 - 28 = 270, which fits three cells
 * and two gaps of 30.
 */
const SIZE = 70;

/** Over the quick bar, as long as the altar is chosen. */
export default () => (
  <HudPlate bottom={overBubbles()} width={298} height={118}>
    <JitanSkillDlg level={DialogLayer.Bottom} canEsc={false} />
    <Scroll name="list" sideways left={14} right={14} top={10} bottom={8} gap={30}>
      <List />
      <Box width={SIZE} height={100}>
        <RiteCell />
        <Button click={on(RiteCell, 'onCast')} />
        <Box top={0} width={SIZE} height={SIZE}>
          <SkillIcon size={SIZE} casts />
          <Cooling name="cd" size={SIZE} />
        </Box>
        <Caption bottom={2} />
      </Box>
    </Scroll>
  </HudPlate>
);
