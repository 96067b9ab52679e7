/** A slot of the bag, the storage or the worn equipment: things can be dragged out and in. */
import { DragCell } from '#src/items/DragCell';
import { Box, Cooling, Item, Pic, type Place, Txt, whole } from '#theme';

export function Slot({ size = 60, hint, children, ...place }: Place & { size?: number; hint?: string }) {
  return (
    <Box width={size} height={size} {...place}>
      <DragCell />
      <Pic name="bg" frame="common/cell" {...whole} />
      {hint && <Txt name="txtHint" as="note" size={14} text={hint} />}
      <Item name="item" size={size} active={false} />
      <Cooling size={size - 6} text={20} />
      <Pic name="lock" frame="common/cell-lock" {...whole} active={false} />
      <Pic
        name="selectBg"
        frame="common/cell-selected"
        left={-6}
        right={-6}
        top={-6}
        bottom={-6}
        active={false}
      />
      {children}
    </Box>
  );
}
