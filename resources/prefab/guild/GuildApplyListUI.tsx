/*
 * Lays out the window for requests to join a guild: applicants in a list, and below them the
 * guild's entry settings and a button for accepting everyone. Rows belong to ApplicantRow, handed
 * to the shared Answers piece as a class, while the footer's events go to GuildApplyListDlg.
 */
import { on } from '#engine';
import { ApplicantRow, GuildApplyListDlg } from '#src/guild/GuildApplyListDlg';
import { Body, CheckBox, Footer, HBox, MainButton, Select, Txt, Window } from '#theme';
import { Answers } from '../../pieces/answers';

/**
 * The widths add up to 190 + 80 + 90 = 360 of the window's 650, so widening a column eats into the
 * remaining 290.
 */
const columns = [
  { title: '名字', width: 190, face: 'face', name: 'txtName' },
  { title: '等级', width: 80, name: 'txtLv' },
  { title: '职业', width: 90, name: 'txtJob' },
];

export default () => (
  <Window title="入会申请" width={650} height={600} fits>
    <GuildApplyListDlg />
    <Body>
      <Answers name="listApply" row={ApplicantRow} columns={columns} empty="没有新的申请" />
    </Body>
    <Footer>
      <HBox left={0} gap={10}>
        <Txt text="入会等级" />
        <Select name="boxLv" width={90} />
        <CheckBox name="checkbox" text="需要审批" check={on(GuildApplyListDlg, 'onCheck')} />
      </HBox>
      <MainButton name="btnAgreeAll" text="全部同意" click={on(GuildApplyListDlg, 'onAgreeAll')} />
    </Footer>
  </Window>
);
