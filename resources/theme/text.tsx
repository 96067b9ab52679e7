import { Label, plainMeter, RichText } from '#engine';
import { PlatformManager } from '#src/platform/PlatformManager';
import { anchors, Box, HBox, type Place } from './box';
import { looks, outlined, type TextRole } from './faces';
import { Pic } from './picture';

interface Wording extends Place {
  text?: string | number;
  /** What the text is: its font, size and colour follow. */
  as?: TextRole;
  color?: string;
  size?: number;
  /** How it stands at its x, and its lines to each other: in rows and columns from the left, else in the middle. */
  align?: 'left' | 'center' | 'right';
  /** A black edge, or another one. */
  outline?: boolean | { color: string; width: number };
}

const sides = { left: 0, center: 0.5, right: 1, auto: 0.5 };

/** Running text that would be too small on a phone, even in an enlarged window. */
export const legible = (size: number) => (PlatformManager.isMobileGame ? Math.max(size, 17.5) : size);
/** The same on the main interface, which does not grow as windows do. */
export const legibleOnHud = (size: number) => (PlatformManager.isMobileGame ? Math.max(size, 19.5) : size);

/** Style and node of a text. */
function compose({ text = '', as = 'body', color, size, align, outline, children, ...place }: Wording) {
  const look = looks[as];
  const atEdge = anchors(place);
  const side: keyof typeof sides =
    align ?? (atEdge.anchorX === 0 ? 'left' : atEdge.anchorX === 1 ? 'right' : 'auto');
  const { fontSize, lineHeight } = look;
  if (as === 'note' || as === 'body' || as === 'section' || (as === 'count' && !size))
    size = legible(size ?? fontSize);
  const style = {
    ...look,
    string: String(text),
    align: side,
    ...(color && { color }),
    ...(size && { fontSize: size, lineHeight: Math.round((size * lineHeight) / fontSize) }),
    ...(outline !== undefined && { outline: outline === true ? outlined : outline || null }),
  };
  const { anchorX = sides[side], anchorY } = atEdge;
  return { style, node: { anchorX, anchorY, ...place }, children };
}

/** A text in one style. With a width, or between two edges, it wraps. */
export function Txt(props: Wording) {
  const { style, node, children } = compose(props);
  const wraps = node.width !== undefined || (node.left !== undefined && node.right !== undefined);
  return (
    <Box {...node}>
      <Label {...style} overflow={wraps ? 'resizeHeight' : 'none'} />
      {children}
    </Box>
  );
}

/** A text with markup; longer lines wrap at its width. `kind` is a class of the game's own. */
export function Rich({
  width = 0,
  kind: Kind = RichText,
  ...props
}: Wording & { kind?: new () => RichText }) {
  const { style, node, children } = compose(props);
  return (
    <Box {...node}>
      <Kind {...style} maxWidth={width} />
      {children}
    </Box>
  );
}

/** Numbers in the golden and coloured letters of a picture font: "power", "baoji", "xixue"… */
export function Figure({
  font = 'power',
  size = 26,
  color = '#ffffff',
  ...props
}: Wording & { font?: string }) {
  const { style, node, children } = compose({ size, color, ...props });
  return (
    <Box {...node}>
      <Label {...style} font={`bmfont/${font}`} lineHeight={Math.round(size * 1.4)} />
      {children}
    </Box>
  );
}

/** A small title with a line that runs out to the right. */
export function Section({ text = '', name, width = 300, ...place }: Place & { text?: string }) {
  return (
    <HBox width={width} height={24} {...place}>
      <Txt name={name} as="section" text={text} />
      <Pic frame="common/section-rule" width={Math.max(0, width - roomFor(text, 17) - 8)} height={1} />
    </HBox>
  );
}

/** About how wide a text will be, known before any font is. */
export const roomFor = (text: string, size: number) =>
  text ? plainMeter(text, size, { family: '', weight: 700 }) : 0;
