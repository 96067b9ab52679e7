/** Windows, and the plates inside and outside of them. */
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
}

const shells = {
  window: {
    frame: 'window',
    as: 'title',
    edge: 5,
    bar: 56,
    rule: 14,
    clouds: '',
    gap: 16,
    close: 42,
    touch: 1.25,
  },
  popup: {
    frame: 'tip',
    as: 'popup-title',
    edge: 4,
    bar: 48,
    rule: 12,
    clouds: '-small',
    gap: 12,
    close: 36,
    touch: 1.5,
  },
} as const;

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
  children,
  ...place
}: WindowProps & { kind: keyof typeof shells }) {
  const { frame, as, edge, bar, rule, clouds, gap, close: closeSize, touch } = shells[kind];
  const hasClouds = (place.width ?? 0) >= 320;
  return (
    <Box blockInput={true} {...place}>
      <TouchSize by={touch} shrinks={kind === 'window'} pair={pair} />
      <Shadow />
      <Pic frame={`common/${frame}`} {...whole} />
      <Pic frame="common/title-band" left={4} right={4} top={edge} height={bar} />
      <Pic frame="common/title-rule" left={rule} right={rule} top={edge + bar - 1} height={2} />
      <HBox top={edge} height={bar - 1} gap={gap}>
        {hasClouds && <Pic frame={`common/cloud-left${clouds}`} />}
        <Txt name="txtTitle" as={as} text={title} />
        {hasClouds && <Pic frame={`common/cloud-right${clouds}`} />}
      </HBox>
      {children}
      {close && <CloseButton size={closeSize} />}
    </Box>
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
          frame="common/fade-down"
          color={qualities[quality]}
          opacity={112}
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
