/*
 * Lets the player pick the piece to sacrifice from a grid, then confirm with one button. When
 * nothing fits, the grid shows a text that says where such pieces drop.
 */
import { on } from '#engine';
import { XingXiuSelectEquipDlg } from '#src/forge/XingXiuSelectEquipDlg';
import { Item, ItemGrid, MainButton, Popup } from '#theme';
import { DialogLayer } from '#ui';

/**
 * The list keeps 82 free at the bottom for the button.
 */
export default () => (
  <Popup title="选择祭品" width={452} height={340} fits>
    <XingXiuSelectEquipDlg level={DialogLayer.PopDlg} />
    <ItemGrid
      name="list"
      left={24}
      right={24}
      top={70}
      bottom={82}
      empty="没有同一星宿的装备，跨服远征的首领会掉落"
    >
      <Item size={60} />
    </ItemGrid>
    <MainButton name="btnPutIn" text="放入" bottom={22} click={on(XingXiuSelectEquipDlg, 'onPutIn')} />
  </Popup>
);
