/*
 * Builds the frame of the warning from two fade pictures, each used twice: the bottom and right
 * edges mirror the top and left ones by a scale of -1.
 */
import { DangderDlg } from '#src/hud/DangderDlg';
import { Box, color, Pic, whole } from '#theme';
import { DialogLayer } from '#ui';

/**
 * Spread into all four pictures, so that the edges keep one tint and strength.
 */
const red = { color: color.bad, opacity: 150 };

/** A red glow at the edges of the screen, through which every press goes. */
export default () => (
  <Box {...whole}>
    <DangderDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Box name="bg" {...whole}>
      <Pic frame="fades/down" left={0} right={0} top={0} height={70} {...red} />
      <Pic frame="fades/down" left={0} right={0} bottom={0} height={70} scaleY={-1} {...red} />
      <Pic frame="fades/right" left={0} top={0} bottom={0} width={110} {...red} />
      <Pic frame="fades/right" right={0} top={0} bottom={0} width={110} scaleX={-1} {...red} />
    </Box>
  </Box>
);
