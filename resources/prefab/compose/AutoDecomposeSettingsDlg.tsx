/*
 * Lays out the automatic decomposition settings: a menu on the left, checkboxes for the kinds on
 * the right and one button to confirm.
 */
import { on } from '#engine';
import { AutoDecomposeSettingsDlg, KindRow } from '#src/workshop/AutoDecomposeSettingsDlg';
import { CheckBox, MainButton, Popup, Row, Scroll } from '#theme';
import { List } from '#ui';
import { ListMenu } from '../../pieces/workshop';

/**
 * The checkbox sits in a row but reports to the dialog, so the handler has to find out which row
 * was meant.
 */
export default () => (
  <Popup title="自动分解" width={560} height={400}>
    <AutoDecomposeSettingsDlg />
    <ListMenu name="leftList" left={24} top={74} bottom={82} width={160} />
    <Scroll name="list" left={196} right={38} top={74} bottom={82} gap={6} columns={1}>
      <List />
      <Row height={48}>
        <KindRow />
        <CheckBox
          name="toggle"
          text="普通装备"
          left={14}
          width={280}
          check={on(AutoDecomposeSettingsDlg, 'onKind')}
        />
      </Row>
    </Scroll>
    <MainButton name="ackBtn" text="确定" bottom={22} click={on(AutoDecomposeSettingsDlg, 'onConfirm')} />
  </Popup>
);
