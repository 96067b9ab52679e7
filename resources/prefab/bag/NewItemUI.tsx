import { on, screen } from '#engine';
import { NewItemDlg } from '#src/items/NewItemDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Item, MainButton, Popup, Txt } from '#theme';
import { TimerComp } from '#ui';

/** Below this width the quick bar stands above the menus. */
const NARROW = 1840;

/** Flat, so that the fight is seen: between the thumbs, or beside the menus and above the quick bar. */
const place = () =>
  PlatformManager.isMobileGame ? { bottom: 22 } : { right: 330, bottom: screen.width < NARROW ? 320 : 176 };

export default () => (
  <Popup title="快捷使用" width={290} height={150} {...place()}>
    <NewItemDlg click2Top={false} canEsc={false} />
    <Item name="cell" left={16} bottom={18} />
    <Txt name="txtName" as="strong" left={96} bottom={66} />
    <MainButton
      name="btnUse"
      text="使用"
      caption="txtBtn"
      click={on(NewItemDlg, 'onAct')}
      right={14}
      bottom={12}
      width={180}
    >
      <TimerComp />
    </MainButton>
  </Popup>
);
