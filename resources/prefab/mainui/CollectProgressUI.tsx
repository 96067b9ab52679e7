/*
 * Lays out the progress bar shown while collecting, with a name above it.
 */
import { CollectProgress } from '#src/skills/CollectProgress';
import { Box, color, Pic, Txt } from '#theme';
import { DialogLayer } from '#ui';

/**
 * The bar is anchored at its left end, x = -150, so a narrower width shortens it from the right.
 */
export default () => (
  <Box width={320} height={60} y={-136}>
    <CollectProgress level={DialogLayer.Bottom} click2Top={false} />
    <Txt name="txtName" as="strong" size={20} color={color.headline} outline y={20} />
    <Box name="proNode" width={300} height={20} y={-8}>
      <Pic frame="common/track" left={-2} right={-2} top={-2} bottom={-2} />
      <Pic name="maskNode" frame="common/bar-jade" width={300} height={20} anchorX={0} x={-150} />
    </Box>
  </Box>
);
