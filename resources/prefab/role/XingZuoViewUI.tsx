/*
 * Arranges twelve worn cells in a ring over a round picture, with a skill medal in the middle.
 * XingZuoView sits on the root, above the named nodes.
 */
import { XingZuoView } from '#src/character/XingZuoView';
import { Box, color, Panel, Pic, Txt, times, whole } from '#theme';
import { TipsComp, UIEffectComp } from '#ui';
import { WornCell } from '../../pieces/character';

/**
 * The index is also the cell number, so reordering the names moves each hint to another cell.
 */
const signs = [
  '白羊',
  '金牛',
  '双子',
  '巨蟹',
  '狮子',
  '处女',
  '天秤',
  '天蝎',
  '射手',
  '摩羯',
  '水瓶',
  '双鱼',
];
const RADIUS = 196;

export default () => (
  <Box {...whole}>
    <XingZuoView />
    <Panel {...whole} />
    <Pic frame="trigrams/sky" size={480} />
    <Box name="node_pos">
      <UIEffectComp />
    </Box>
    <Box name="equipBox">
      {times(12, (i) => {
        // A twelfth of a turn per cell, starting from a quarter turn: cell 0 lands at (0, 196) and
        // cell 3 at (196, 0).
        const turn = Math.PI / 2 - (i * Math.PI) / 6;
        return (
          <WornCell number={i} hint={signs[i]} x={RADIUS * Math.cos(turn)} y={RADIUS * Math.sin(turn)} />
        );
      })}
    </Box>
    <Pic name="node_skill" frame="common/medal-indigo-big" size={112}>
      <TipsComp />
      <Pic frame="icons/skill-swords" size={70} />
      <Txt name="skillLv" as="strong" outline color={color.notice} bottom={4} />
    </Pic>
    <Txt text="集齐十二星座激活星辰变" as="note" y={-80} />
  </Box>
);
