/*
 * Lays out the leagues under two tabs: the guild's own league with its members, and the list of
 * all leagues. The two boxes fill the same area, so only one is meant to be seen at a time.
 * Buttons in a row report to the component of that row, those in the footer to KfvkrLianMengDlg.
 */
import { on } from '#engine';
import { KfvkrLianMengDlg, LeagueMemberRow, LeagueRow } from '#src/sieges/KfvkrLianMengDlg';
import {
  Box,
  color,
  Footer,
  MainButton,
  SecondButton,
  Table,
  TopTabs,
  Txt,
  VBox,
  Window,
  whole,
} from '#theme';

/**
 * Bound to LeagueMemberRow, so it belongs only in a table whose row carries that component.
 */
const Remove = <SecondButton name="btnRemove" text="踢出" small click={on(LeagueMemberRow, 'onRemove')} />;
/**
 * Its handler is on LeagueRow, the row of the table of all leagues.
 */
const Apply = <MainButton name="btnApply" text="申请" small click={on(LeagueRow, 'onApply')} />;

/**
 * The columns of each table add up to 660, as 160, 340 and 160 do for the members, so both tables
 * are equally wide.
 */
export default () => (
  <Window title="联盟" width={760} height={480}>
    <KfvkrLianMengDlg />
    <TopTabs name="tabs" left={24} top={76} tabWidth={132} tabs={['我的联盟', '全部联盟']} />
    <Box left={24} right={24} top={122} bottom={86}>
      <Box name="own" {...whole}>
        <Table
          name="members"
          left={0}
          top={0}
          bottom={0}
          rowHeight={54}
          columns={[
            { title: '服务器', width: 160, name: 'txtServer' },
            { title: '帮会', width: 340, name: 'txtName' },
            { title: '操作', width: 160, cell: Remove },
          ]}
        >
          <LeagueMemberRow />
        </Table>
        <VBox name="nobody" gap={18} across="center">
          <Txt text="本帮尚未加入联盟，可创建联盟，或在全部联盟中申请加入" color={color.second} />
          <MainButton name="btnCreate" text="创建联盟" click={on(KfvkrLianMengDlg, 'onCreate')} />
        </VBox>
      </Box>
      <Box name="all" {...whole}>
        <Table
          name="leagues"
          left={0}
          top={0}
          bottom={0}
          rowHeight={54}
          empty="还没有联盟"
          columns={[
            { title: '服务器', width: 110, name: 'txtServer' },
            { title: '盟主帮会', width: 170, name: 'txtName' },
            { title: '成员帮会', width: 260, name: 'txtAllies' },
            { title: '操作', width: 120, cell: Apply },
          ]}
        >
          <LeagueRow />
        </Table>
      </Box>
    </Box>
    <Footer>
      <SecondButton text="联盟规则" left={0} click={on(KfvkrLianMengDlg, 'onRules')} />
      <SecondButton name="btnApplications" text="申请列表" click={on(KfvkrLianMengDlg, 'onApplications')} />
      <SecondButton name="btnLeave" text="退出联盟" click={on(KfvkrLianMengDlg, 'onLeave')} />
    </Footer>
  </Window>
);
