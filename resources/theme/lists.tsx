import { Component, Mask, ScrollView } from '#engine';
import type { Child, Element } from '#jsx/jsx-runtime';
import { Box, type BoxProps, type Flow, whole } from './box';
import { Pic } from './picture';

interface ScrollProps extends BoxProps {
  /** Sideways in place of up and down. */
  sideways?: boolean;
  /** The bar stands this far outside of the right edge; null: there is none. */
  bar?: number | null;
}

/**
 * What is too long for its place. Its children flow in "view/content"; components among them belong
 * to the scroll view itself, so that a list reads `<Scroll …><List /><TheRow /></Scroll>`.
 */
export function Scroll({
  sideways = false,
  bar = 14,
  flow,
  gap,
  padding,
  along,
  across,
  children,
  ...place
}: ScrollProps) {
  const [components, content] = sort(children);
  const inner: Flow = { flow: flow ?? (sideways ? 'row' : 'column'), gap, padding, along, across };
  return (
    <Box {...place}>
      <ScrollView vertical={!sideways} horizontal={sideways} />
      {components}
      <Box name="view" {...whole}>
        <Mask />
        <Box
          name="content"
          {...inner}
          {...(sideways ? { ...upright, anchorX: 0 } : { ...level, anchorY: 1 })}
        >
          {content}
        </Box>
      </Box>
      {bar !== null && !sideways && (
        <Pic name="bar" frame="common/scroll-track" right={-bar} top={0} bottom={0} width={8}>
          <Pic name="thumb" frame="common/scroll-thumb" width={8} height={24} />
        </Pic>
      )}
    </Box>
  );
}

// Only in the direction in which it does not scroll.
const level = { left: 0, right: 0 };
const upright = { top: 0, bottom: 0 };

/** Components, and everything else. */
function sort(children: Child): [Element[], Element[]] {
  const all = [children].flat(9).filter((child): child is Element => !!child);
  const isComponent = ({ type }: Element) =>
    typeof type === 'function' && type.prototype instanceof Component;
  return [all.filter(isComponent), all.filter((child) => !isComponent(child))];
}
