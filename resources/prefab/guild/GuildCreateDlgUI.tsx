/*
 * Lays out the popup for founding a guild: a name, an entry level, an approval switch and the item
 * needed, ending in the create button.
 */
import { on } from '#engine';
import { GuildCreateDlg } from '#src/guild/GuildCreateDlg';
import { CheckBox, Field, Input, MainButton, Popup, SecondButton, Select, Txt } from '#theme';

/**
 * Spread into all four fields so that their labels and controls line up. The approval row passes
 * an empty label to keep its checkbox in the same column as the other controls.
 */
const line = { room: 76, width: 400, height: 44 };

/**
 * Finishing the name and pressing enter both lead to onNamed, so that handler must cope with
 * either. The level and the checkbox bind no handler here.
 */
export default () => (
  <Popup title="创建帮会" width={460} grows gap={10}>
    <GuildCreateDlg />
    <Field label="帮会名称" {...line}>
      <Input
        name="inputName"
        width={240}
        placeholder="最多7个字"
        ended={on(GuildCreateDlg, 'onNamed')}
        enter={on(GuildCreateDlg, 'onNamed')}
      />
    </Field>
    <Field label="入会等级" {...line}>
      <Select name="boxLv" width={120} />
    </Field>
    <Field label="" {...line}>
      <CheckBox name="checkbox" text="需要审批" />
    </Field>
    <Field label="所需道具" {...line}>
      <Txt name="txtName" as="strong" />
      <SecondButton name="btnAdd" text="购买" small click={on(GuildCreateDlg, 'onBuy')} />
    </Field>
    <Txt name="txtGold" text="累计充值满30元" />
    <MainButton name="btnCreate" text="创建" width={170} click={on(GuildCreateDlg, 'onCreate')} />
  </Popup>
);
