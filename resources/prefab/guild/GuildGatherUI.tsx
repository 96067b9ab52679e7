/*
 * Lays out a small popup listing guild summonses, where pressing a row goes to SummonsRow and
 * clearing them all goes to the dialog.
 */
import { Button, on } from '#engine';
import { GuildGatherDlg, SummonsRow } from '#src/guild/GuildGatherDlg';
import { Popup, Row, Scroll, SecondButton, Txt } from '#theme';
import { List } from '#ui';

/**
 * The list stops 78 above the bottom edge, which leaves room for the clear button placed at 20.
 * The Row is the pattern for one entry.
 */
export default () => (
  <Popup title="召集" width={340} height={360} fits>
    <GuildGatherDlg />
    <Scroll name="list" left={18} right={26} top={66} bottom={78} columns={1} gap={6}>
      <List />
      <Row height={48}>
        <Button click={on(SummonsRow, 'onPress')} />
        <SummonsRow />
        <Txt name="txtLabel" as="strong" />
      </Row>
    </Scroll>
    <SecondButton name="btnClear" text="全部清除" bottom={20} click={on(GuildGatherDlg, 'onBtnClickClear')} />
  </Popup>
);
