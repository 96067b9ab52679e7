import { XingZuoView } from '#src/character/XingZuoView';
import { Box, color, Panel, Pic, Txt, times, whole } from '#theme';
import { TipsComp, UIEffectComp } from '#ui';
import { WornCell } from '../../pieces/character';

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
/** Wider than high: on a phone the window is low. */
const RADIUS = { x: 215, y: 166 };

export default () => (
  <Box {...whole}>
    <XingZuoView />
    <Panel {...whole} />
    <Box name="node_pos">
      <UIEffectComp />
    </Box>
    <Box name="equipBox">
      {times(12, (i) => {
        const turn = Math.PI / 2 - (i * Math.PI) / 6;
        return (
          <WornCell number={i} hint={signs[i]} x={RADIUS.x * Math.cos(turn)} y={RADIUS.y * Math.sin(turn)} />
        );
      })}
    </Box>
    <Pic name="node_skill" frame="common/medal-indigo-big" size={112}>
      <TipsComp />
      <Pic frame="icons/skill-swords" size={70} />
      <Txt name="skillLv" as="strong" outline color={color.notice} bottom={4} />
    </Pic>
    <Txt text="集齐十二星座激活星辰变" as="note" color={color.muted} y={-76} />
  </Box>
);
