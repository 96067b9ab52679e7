import { on } from '#engine';
import { NewItemDlg } from '#src/items/NewItemDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Item, MainButton, Popup, Txt } from '#theme';
import { TimerComp } from '#ui';

/** Beside the menus, or flat between the thumbs, over the chat rather than over the world. */
const places = () =>
  PlatformManager.isMobileGame
    ? {
        window: { width: 290, height: 150, bottom: 22 },
        cell: { left: 16, bottom: 18 },
        name: { left: 96, bottom: 66 },
        button: { right: 14, bottom: 12, width: 180 },
      }
    : {
        window: { width: 260, height: 238, right: 330, bottom: 130 },
        cell: { y: 24 },
        name: { y: -28 },
        button: { bottom: 18, width: 160 },
      };

export default () => {
  const place = places();
  return (
    <Popup title="快捷使用" {...place.window}>
      <NewItemDlg click2Top={false} canEsc={false} />
      <Item name="cell" {...place.cell} />
      <Txt name="txtName" as="strong" {...place.name} />
      <MainButton
        name="btnUse"
        text="使用"
        caption="txtBtn"
        click={on(NewItemDlg, 'onAct')}
        {...place.button}
      >
        <TimerComp />
      </MainButton>
    </Popup>
  );
};
