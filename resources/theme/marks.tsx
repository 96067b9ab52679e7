/** Small signs on and beside other blocks. */
import { Box, HBox, type Place, times, whole } from './box';
import { color } from './palette';
import { Pic } from './picture';
import { roomFor, Txt } from './text';

/** "Something waits here", over the upper right corner. Hidden until the game shows it. */
export const RedDot = (place: Place) => (
  <Pic name="redpoint" active={false} frame="common/pub_red_point" right={-7} top={-7} {...place} />
);

/** A short word on a coloured tag. */
export function Badge({
  text = '',
  tone = 'red',
  children,
  ...place
}: Place & { text?: string; tone?: 'red' | 'violet' | 'jade' }) {
  return (
    <Box width={roomFor(text, 14) + 14} height={22} {...place}>
      <Pic frame={`common/badge-${tone}`} {...whole} />
      <Txt name="txt" as="count" outline={false} text={text} y={1} />
      {children}
    </Box>
  );
}

/** Marks what is over and done. */
export const Stamp = ({ text = '已领取', ...place }: Place & { text?: string }) => (
  <Box width={roomFor(text, 23) + text.length * 4 + 20} height={38} angle={7} {...place}>
    <Pic frame="common/stamp" {...whole} />
    <Txt name="txt" as="stamp" text={text} />
  </Box>
);

/** "star1", "star2"…: the first `value` of them shine. */
export const Stars = ({
  count = 5,
  value = 0,
  size = 30,
  ...place
}: Place & { count?: number; value?: number; size?: number }) => (
  <HBox gap={3} {...place}>
    {times(count, (i) => (
      <Pic name={`star${i + 1}`} frame={`common/star${i < value ? '' : '-off'}`} size={size} />
    ))}
  </HBox>
);

/** How busy a server is, whether a friend is there. */
export const Lamp = ({
  tone = 'green',
  ...place
}: Place & { tone?: 'green' | 'yellow' | 'red' | 'grey' }) => (
  <Pic frame={`common/lamp-${tone}`} {...place} />
);

/** An upright line between groups, a level one between rows. */
export const Divider = ({ upright = false, ...place }: Place & { upright?: boolean }) =>
  upright ? (
    <Pic frame="common/divider" width={1} height={46} {...place} />
  ) : (
    <Pic frame="common/white" color={color.gilt} opacity={56} height={1} {...place} />
  );
