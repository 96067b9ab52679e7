/*
 * Builds the transfer dialog: a host on top, map groups on the left and the destinations on the
 * right. TransferGroupRow drives the group tabs, and TransferRow sits on the destination button
 * itself, whose click calls its onGo.
 */
import { on } from '#engine';
import { NpcTransferDlg, TransferGroupRow, TransferRow } from '#src/tasks/NpcTransferDlg';
import { Box, Panel, Pic, Popup, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';
import { Host } from '../../pieces/speaker';

/**
 * The group list ends at 24 + 160 = 184, leaving 12 before the panel at 196. selectedFlag starts
 * inactive, so a tab looks unselected until code turns it on.
 */
export default () => (
  <Popup title="传送" width={620} height={500}>
    <NpcTransferDlg />
    <Host npc="1001007" face="laoqin" left={24} right={24} top={70} />
    <Scroll name="listMap" left={24} top={212} bottom={24} width={160} gap={7} bar={null}>
      <List />
      <Box width={160} height={50}>
        <TransferGroupRow />
        <Pic frame="common/tab-v" {...whole} />
        <Pic name="selectedFlag" frame="common/tab-v-on" active={false} {...whole} />
        <Txt name="txt" as="tab" left={17} />
      </Box>
    </Scroll>
    <Panel left={196} right={24} top={212} bottom={24}>
      <Scroll
        name="listCom"
        left={16}
        right={20}
        top={14}
        bottom={14}
        columns={2}
        gap={[10, 12]}
        bar={10}
        empty="暂时没有可以前往的地方"
      >
        <List />
        <SecondButton height={50} click={on(TransferRow, 'onGo')}>
          <TransferRow />
        </SecondButton>
      </Scroll>
    </Panel>
  </Popup>
);
