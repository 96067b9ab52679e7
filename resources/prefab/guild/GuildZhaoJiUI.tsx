/*
 * Lays out the popup announcing a guild summons, with a message, a switch against further popups
 * and two buttons.
 */
import { on } from '#engine';
import { GuildZhaoJiUI } from '#src/guild/GuildZhaoJiUI';
import { CheckBox, HBox, MainButton, Popup, Rich, SecondButton } from '#theme';

/**
 * The 收 回 button is bound to onClickCloseBtn, so it closes through the same handler name as the
 * cancel buttons of the upgrade and shop popups.
 */
export default () => (
  <Popup title="帮会召集" width={480} height={250}>
    <GuildZhaoJiUI />
    <Rich name="txtLevel" width={420} top={74} />
    <CheckBox name="checkbox" text="不再自动弹出" top={122} check={on(GuildZhaoJiUI, 'onCheck')} />
    <HBox bottom={20} gap={24}>
      <SecondButton
        name="btnHuiShou"
        caption="btn_text"
        text="收 回"
        width={150}
        click={on(GuildZhaoJiUI, 'onClickCloseBtn')}
      />
      <MainButton name="btnGo" text="前 往" width={150} click={on(GuildZhaoJiUI, 'onBtnClickGo')} />
    </HBox>
  </Popup>
);
