import { on } from '#engine';
import { GuildCreateDlg } from '#src/guild/GuildCreateDlg';
import {
  CheckBox,
  color,
  HBox,
  Input,
  MainButton,
  type Place,
  Popup,
  SecondButton,
  Select,
  Txt,
} from '#theme';

const Line = ({ label, children }: Place & { label: string }) => (
  <HBox gap={12} height={44} width={400}>
    <Txt text={label} color={color.second} width={76} />
    {children}
  </HBox>
);

export default () => (
  <Popup title="创建帮会" width={460} grows gap={10}>
    <GuildCreateDlg />
    <Line label="帮会名称">
      <Input
        name="inputName"
        width={240}
        placeholder="最多7个字"
        ended={on(GuildCreateDlg, 'onNamed')}
        enter={on(GuildCreateDlg, 'onNamed')}
      />
    </Line>
    <Line label="入会等级">
      <Select name="boxLv" width={120} />
    </Line>
    <Line label="">
      <CheckBox name="checkbox" text="需要审批" />
    </Line>
    <Line label="所需道具">
      <Txt name="txtName" as="strong" />
      <SecondButton name="btnAdd" text="购买" small click={on(GuildCreateDlg, 'onBuy')} />
    </Line>
    <Txt name="txtGold" text="累计充值满30元" />
    <MainButton name="btnCreate" text="创建" width={170} click={on(GuildCreateDlg, 'onCreate')} />
  </Popup>
);
