/*
 * Lists the guilds that have signed up, with their server and allies, above a button to sign up.
 * The row component fills the cells by the names given in the columns.
 */
import { on } from '#engine';
import { KfvkrBaoMingDlg, SignedUpRow } from '#src/sieges/KfvkrBaoMingDlg';
import { Body, Footer, MainButton, Table, Window } from '#theme';

export default () => (
  <Window title="跨服报名" width={680} height={480} fits>
    <KfvkrBaoMingDlg />
    <Body>
      <Table
        name="list"
        left={0}
        top={0}
        bottom={0}
        empty="还没有帮会报名"
        columns={[
          { title: '服务器', width: 110, name: 'txtServer' },
          { title: '帮会', width: 190, name: 'txtName' },
          { title: '盟友', width: 280, name: 'txtAllies' },
        ]}
      >
        <SignedUpRow />
      </Table>
    </Body>
    <Footer>
      <MainButton name="btnSignUp" text="报名参加" click={on(KfvkrBaoMingDlg, 'onSignUp')} />
    </Footer>
  </Window>
);
