/*
 * Shows eight worn cells in a ring on a board, with the current and next suit effects in a scroll
 * below.
 */
import { BaGuaView } from '#src/character/BaGuaView';
import { Badge, Box, Panel, Pic, Rich, Scroll, Section, Txt, times, whole } from '#theme';
import { WornCell } from '../../pieces/character';

/**
 * Hints by cell number, so the order must match the ring positions.
 */
const trigrams = ['离', '坤', '兑', '乾', '坎', '艮', '震', '巽'];
const RADIUS = 120;

/**
 * Names the heading after the text node: txtNow gives txtNowTitle, which lets code find the pair.
 */
const Suit = ({ name, title }: { name: string; title: string }) => (
  <>
    <Section name={`${name}Title`} text={title} width={500} />
    <Rich name={name} as="note" width={500} align="left" />
  </>
);

export default () => (
  <Box {...whole}>
    <BaGuaView />
    <Panel left={0} right={0} top={0} height={320}>
      <Pic frame="trigrams/board" size={316} />
      <Box name="equipBox">
        {times(8, (i) => {
          // Starts at a quarter turn and steps back by an eighth of a circle: cell 0 lands at (0,
          // 120), cell 1 near (85, 85) and cell 2 at (120, 0).
          const turn = Math.PI / 2 - (i * Math.PI) / 4;
          return (
            <WornCell number={i} hint={trigrams[i]} x={RADIUS * Math.cos(turn)} y={RADIUS * Math.sin(turn)} />
          );
        })}
      </Box>
      <Txt text="八卦" as="headline" />
      <Badge name="wjh_img" text="未激活" tone="violet" y={-34} />
    </Panel>
    <Panel left={0} right={0} top={330} bottom={0}>
      <Scroll left={14} right={16} top={10} bottom={10} gap={6} bar={6}>
        <Suit name="txtNow" title="当前" />
        <Suit name="txtNext" title="下一级" />
      </Scroll>
    </Panel>
  </Box>
);
