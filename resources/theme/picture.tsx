import { Button, type Handler, Sprite } from '#engine';
import { Box, type Place, whole } from './box';
import { color as colors } from './palette';

export interface PicProps extends Place, Partial<Pick<Sprite, 'color' | 'grey' | 'material'>> {
  /** "sheet/frame". */
  frame?: string;
  /** Width and height in one. */
  size?: number;
  fill?: 'none' | 'horizontal' | 'vertical' | 'radial';
  fillRange?: number;
}

/** A picture; without a size it has its own. */
export function Pic(props: PicProps) {
  const { frame, size, color, grey, material, fill, fillRange, children, ...place } = props;
  const { width, height, left, right, top, bottom } = place;
  const stretches =
    (left !== undefined && right !== undefined) || (top !== undefined && bottom !== undefined);
  const ownSize = size === undefined && width === undefined && height === undefined && !stretches;
  return (
    <Box width={size} height={size} {...place}>
      <Sprite
        frame={frame}
        color={color}
        grey={grey}
        material={material}
        fill={fill}
        fillRange={fillRange}
        autoSize={ownSize}
      />
      {children}
    </Box>
  );
}

/** A large picture in a golden frame; more may stand on it. */
export const Painting = ({ name, frame, children, ...place }: PicProps) => (
  <Box {...place}>
    <Pic name={name} frame={frame} {...whole} />
    <Pic frame="windows/frame" {...whole} />
    {children}
  </Box>
);

/** A picture that can be clicked. */
export const PicButton = ({ click, children, ...pic }: PicProps & { click?: Handler }) => (
  <Pic {...pic}>
    <Button click={click} />
    {children}
  </Pic>
);

/** Darkens what lies behind and takes its presses. */
export const Shade = (place: Place) => (
  <Pic frame="common/white" color={colors.shade} opacity={140} blockInput={true} {...whole} {...place} />
);

/** An icon's frame: "slash" after "icons/skill-"; a whole path "sheet/icon" stays as it is. */
export const framed = (start: string, icon: string | undefined) =>
  icon && !icon.includes('/') ? start + icon : icon;
