/*
 * Draws progress bars, plain or with reward chests. `Chests` is a `Bar` with a `ChestBar` and a
 * described chest as further children, so changes to `Bar` reach both.
 */
import { Button, ProgressBar } from '#engine';
import { ChestBar } from '#src/ui/ChestBar';
import { Box, type Place } from './box';
import { RedDot } from './marks';
import { Pic } from './picture';
import { Txt } from './text';

/** How far something is: child "bar", and a number over it in "txt". */
export function Bar(
  props: Place & { tone?: 'red' | 'blue' | 'gold' | 'jade'; value?: number; text?: string; size?: number },
) {
  // What is left in `place` goes to the box after its default size, so a caller's width or height
  // wins: `Chests` gets 420 by 20 instead of 246 by 24.
  const { tone = 'gold', value = 0, text, size = 15, children, ...place } = props;
  // Without `text` there is no `txt` child at all, so code that looks it up must pass a text, even
  // an empty one.
  return (
    <Box width={246} height={24} {...place}>
      <ProgressBar progress={value} />
      <Pic frame="common/track" left={0} right={0} top={0} bottom={0} />
      <Pic name="bar" frame={`common/bar-${tone}`} fill="horizontal" left={2} right={2} top={2} bottom={2} />
      {text !== undefined && <Txt name="txt" as="count" size={size} text={text} />}
      {children}
    </Box>
  );
}

/** Rewards on the way: `this.refs({ chests: ChestBar })`, then `chests.setData(35, [{ at: 20, taken: true }, …])`. */
export const Chests = ({ children, width = 420, ...place }: Place) => (
  <Bar width={width} height={20} {...place}>
    <ChestBar />
    <Box name="chest" width={60} height={60}>
      <Button />
      <Pic name="icon" frame="windows/chest" size={46} y={2} />
      <Txt name="txt" as="count" y={-28} />
      <RedDot right={2} top={2} />
    </Box>
    {children}
  </Bar>
);
