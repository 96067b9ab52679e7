/*
 * Lays out the talk with the siege host: a speaker, a description and three buttons, for the
 * league, signing up and entering the battlefield. Each button has its own method in KfvkrNpcDlg.
 */
import { on } from '#engine';
import { KfvkrNpcDlg } from '#src/sieges/KfvkrNpcDlg';
import { HBox, MainButton, Popup, Rich, SecondButton } from '#theme';
import { Host } from '../../pieces/speaker';

export default () => (
  <Popup title="攻城使" width={600} grows>
    <KfvkrNpcDlg />
    <Host npc="6210002" face="gongcheng" width={552} />
    <Rich name="txtDesc" width={540} align="left" />
    <HBox gap={12} height={50}>
      <SecondButton name="btnLeague" text="联盟管理" click={on(KfvkrNpcDlg, 'onLeague')} />
      <SecondButton text="报名参加" click={on(KfvkrNpcDlg, 'onSignUp')} />
      <MainButton text="进入战场" click={on(KfvkrNpcDlg, 'onEnter')} />
    </HBox>
  </Popup>
);
