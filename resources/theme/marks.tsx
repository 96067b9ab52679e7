/** Small signs on and beside other blocks. */
import { Grip } from '#engine';
import { RankMark } from '#src/ui/RankMark';
import { RedPointComp } from '#src/ui/reddots/RedPointComp';
import { RedPointCheckType, type RedPointId } from '#src/ui/reddots/RedPointId';
import { StarRow } from '#src/ui/StarRow';
import { Box, HBox, type Place, times, whole } from './box';
import { color } from './palette';
import { Pic } from './picture';
import { legible, legibleOnHud, roomFor, Txt } from './text';

/**
 * "Something waits here", over the upper right corner of the button, tab or row in which it stands. It is lit while one
 * of `ids` is; without them it is hidden until the window shows it.
 */
export const RedDot = ({ ids, ...place }: Place & { ids?: readonly RedPointId[] }) => (
  <>
    {ids && <RedPointComp redPointIdList={ids} checkType={RedPointCheckType.CHECK} />}
    <Pic name="redpoint" active={false} frame="common/pub_red_point" right={-7} top={-7} {...place} />
  </>
);

/** A short word on a coloured tag. */
export function Badge({
  text = '',
  tone = 'red',
  children,
  ...place
}: Place & { text?: string; tone?: 'red' | 'violet' | 'jade' }) {
  return (
    <Box width={roomFor(text, legible(14)) + 14} height={22} {...place}>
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

/** The first `value` of them shine: `this.refs({ stars: StarRow })`, then `stars.value = 3`. */
export const Stars = ({
  count = 5,
  value = 0,
  size = 30,
  children,
  ...place
}: Place & { count?: number; value?: number; size?: number }) => (
  <HBox gap={3} {...place}>
    <StarRow value={value} />
    {children}
    {times(count, (i) => (
      <Pic name={`star${i + 1}`} frame="common/star-off" size={size} />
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

/** A place in a ranking, with medals for the first three: `this.refs({ rank: RankMark })`, then `rank.value = 1`. */
export const Rank = ({ value = 1, children, ...place }: Place & { value?: number }) => (
  <Box width={60} height={42} {...place}>
    <RankMark value={value} />
    <Pic name="medal" frame="people/rank-1" />
    <Txt name="number" as="strong" outline y={1} />
    {children}
  </Box>
);

/**
 * The name below an icon over the world: what stands behind it does not run into it. With `grip` a press on it is one on
 * the button in which it stands.
 */
export const Caption = ({ text, grip, ...place }: Place & { text?: string; grip?: boolean }) => (
  <HBox height={20} {...place}>
    {grip && (
      <Box left={-16} right={-16} top={-4} bottom={-4}>
        <Grip />
      </Box>
    )}
    <Pic frame="fades/ends" color={color.ink} opacity={150} left={-14} right={-14} top={0} bottom={0} />
    <Txt name="txt" as="strong" size={legibleOnHud(15)} outline text={text} />
  </HBox>
);

/** A soft dark cloud behind icons and texts that stand over the bright world; larger than what it carries. */
export const Haze = (place: Place) => (
  <Pic frame="common/haze" left={-24} right={-24} top={-20} bottom={-20} {...place} />
);
