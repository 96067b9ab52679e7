import { on } from '#engine';
import { NewItemDlg } from '#src/items/NewItemDlg';
import { Item, MainButton, Popup, Txt } from '#theme';
import { TimerComp } from '#ui';

export default () => (
  <Popup title="快捷使用" width={260} height={238} right={330} bottom={130}>
    <NewItemDlg click2Top={false} canEsc={false} />
    <Item name="cell" y={24} />
    <Txt name="txtName" as="strong" y={-28} />
    <MainButton
      name="btnUse"
      text="使用"
      bottom={18}
      width={160}
      caption="txtBtn"
      click={on(NewItemDlg, 'onAct')}
    >
      <TimerComp />
    </MainButton>
  </Popup>
);
