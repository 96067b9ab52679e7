/** Windows, and the plates inside and outside of them. */
import { FitRows } from '#src/ui/FitRows';
import { InFront } from '#src/ui/InFront';
import { TouchSize } from '#src/ui/TouchSize';
import { Box, type BoxProps, HBox, whole } from './box';
import { CloseButton } from './buttons';
import { quality as qualities, size } from './palette';
import { Pic } from './picture';
import { Txt } from './text';

interface WindowProps extends BoxProps {
  /** In "txtTitle". */
  title?: string;
  /** Whether there is a "btnClose". */
  close?: boolean;
  /** It stands beside another one: on a phone both fit. */
  pair?: boolean;
  /** Its only list may have few rows: it is no higher than they need, or than so many points of the list. */
  fits?: boolean | number;
  /** What stands in it covers the ground: nothing is painted there. */
  bare?: boolean;
}

const shells = {
  window: {
    frame: 'window',
    as: 'title',
    edge: 10,
    board: 6,
    boardHeight: 54,
    clouds: 1,
    close: 42,
    touch: 1.25,
  },
  popup: {
    frame: 'popup',
    as: 'popup-title',
    edge: 8,
    board: 3,
    boardHeight: 48,
    clouds: 0.75,
    close: 36,
    touch: 1.5,
  },
} as const;

/** Where hills stand along the foot; a smaller window has a branch in its corner. */
const ROOMY = { width: 660, height: 500 } as const;
const NARROW = 320;

/** The root of a window's prefab. The title bar takes the upper 62 points. */
export const Window = (props: WindowProps) => <Shell kind="window" {...size.single} {...props} />;

/**
 * A small window for a question or a message. The title bar takes the upper 54 points. One that `grows` is as high as
 * what stands in it, one below the other.
 */
export const Popup = ({ grows, children, ...props }: WindowProps & { grows?: boolean }) => (
  <Shell kind="popup" {...size.popup} {...(grows && column)} {...props}>
    {grows && <node height={34} />}
    {children}
  </Shell>
);

const column = { height: undefined, flow: 'column', across: 'center', padding: [22, 24], gap: 14 } as const;

function Shell({
  kind,
  title = '',
  close = true,
  pair,
  fits,
  bare,
  children,
  ...place
}: WindowProps & { kind: keyof typeof shells }) {
  const { frame, as, edge, board, boardHeight, clouds, close: closeSize, touch } = shells[kind];
  const { width = 0, height = 0 } = place;
  const isNarrow = width < NARROW;
  return (
    <Box blockInput={true} {...place}>
      <TouchSize by={touch} shrinks={kind === 'window'} pair={pair} />
      {!!fits && <FitRows {...(typeof fits === 'number' && { least: fits })} />}
      <Shadow />
      <Pic frame="common/ground" left={edge} right={edge} top={edge} bottom={edge} />
      {!bare && (
        <Scenery
          width={width}
          edge={edge}
          most={kind === 'window' ? 400 : 190}
          hills={!fits && width >= ROOMY.width && height >= ROOMY.height}
        />
      )}
      <Pic frame={`common/${frame}`} {...whole} />
      {!isNarrow &&
        (['left', 'right'] as const).map((side) => (
          <Pic
            frame={`scenery/clouds-${side}`}
            width={180 * clouds}
            height={46 * clouds}
            left={side === 'left' ? edge + 2 : undefined}
            right={side === 'right' ? edge + 2 : undefined}
            top={SKY[kind] - 46 * clouds}
          />
        ))}
      <HBox top={board} height={boardHeight} padding={[0, isNarrow ? 20 : 40]}>
        <Pic frame="common/title-board" {...whole} />
        <Txt name="txtTitle" as={as} text={title} />
      </HBox>
      {children}
      {close && <CloseButton size={closeSize} />}
    </Box>
  );
}

/** Where the sky behind the title ends. */
const SKY = { window: 59, popup: 51 } as const;

/** What is painted on the ground: it keeps its shape and stands at the foot. */
function Scenery({
  width,
  edge,
  most,
  hills,
}: {
  width: number;
  edge: number;
  most: number;
  hills: boolean;
}) {
  if (hills) {
    const across = width - 2 * edge;
    return <Pic frame="scenery/hills" width={across} height={across * 0.397} bottom={edge} />;
  }
  const across = Math.min(most, Math.round((width - 2 * edge) * (most > 200 ? 1 : 0.45)));
  return (
    <Pic
      frame="scenery/branch"
      width={across}
      height={across * 0.58}
      opacity={191}
      right={edge}
      bottom={edge}
    />
  );
}

/** The room of a window between title and footer; `footer={false}`: down to its edge. Beside side tabs it takes a `left`. */
export const Body = ({ footer = true, ...box }: BoxProps & { footer?: boolean }) => (
  <Box left={24} right={24} top={80} bottom={footer ? 86 : 24} {...box} />
);

/** The foot of a window: buttons at its right end, the main one last. What it costs stands there with `left={0}`. */
export const Footer = (box: Omit<BoxProps, 'flow'>) => (
  <HBox left={24} right={24} bottom={24} height={50} gap={12} along="end" {...box} />
);

const Shadow = () => <Pic frame="common/window-shadow" left={-52} right={-52} top={-52} bottom={-52} />;

const plate = (frame: string, blockInput = false) => {
  const Plate = ({ children, ...box }: BoxProps) => (
    <Box blockInput={blockInput} {...box}>
      <Pic frame={`common/${frame}`} {...whole} />
      {children}
    </Box>
  );
  return Plate;
};
/** A sunk field inside a window. */
export const Panel = plate('panel');
/** Over the world, which gets no presses through it. */
export const HudPlate = plate('hud', true);

/** One line of a list; children flow side by side when it has a `gap`. The row template of a `List` is `selectable`. */
export function Row({
  on = false,
  selectable = false,
  children,
  ...box
}: BoxProps & { on?: boolean; selectable?: boolean }) {
  return (
    <Box height={84} flow={box.gap === undefined ? undefined : 'row'} {...box}>
      <Pic name="bg" frame={`common/row${on ? '-on' : ''}`} {...whole} />
      {selectable && <Pic name="selectedFlag" active={false} frame="common/row-selected" {...whole} />}
      {children}
    </Box>
  );
}

/** A tooltip or a framed plate of the interface, with the glow of an item's quality. */
export function TipFrame({ quality, children, ...box }: BoxProps & { quality?: number }) {
  return (
    <Box {...box}>
      <Shadow />
      <Pic frame="common/tip" {...whole} />
      {quality !== undefined && (
        <Pic
          name="glow"
          frame="fades/down"
          color={qualities[quality]}
          opacity={72}
          left={4}
          right={4}
          top={4}
          height={104}
        />
      )}
      {children}
    </Box>
  );
}

/** A list or a menu that opens on the main interface: in front of its icons, and of the pictures that hang there. */
export const HudMenu = ({ children, ...box }: BoxProps) => (
  <TipFrame blockInput={true} {...box}>
    <InFront />
    {children}
  </TipFrame>
);
