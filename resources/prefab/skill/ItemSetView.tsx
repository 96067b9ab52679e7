/*
 * Fills the shared quick-bar page for items, pairing ItemSetView with the item cell type, the item
 * slots and its own reset handler.
 */
import { on } from '#engine';
import { CellType } from '#src/data/const/quickBar';
import { ITEM_SLOTS, ItemSetView } from '#src/skills/QuickSetViews';
import { QuickSetPage } from '../../pieces/quickBar';

export default () => (
  <QuickSetPage
    view={<ItemSetView />}
    type={CellType.ITEM_CELL}
    slots={ITEM_SLOTS}
    reset={on(ItemSetView, 'onReset')}
  />
);
