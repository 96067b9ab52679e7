/*
 * Builds the popup of found items: a grid whose 70-unit box carries FindCell, and a button that
 * calls onAgain on XunBaoGetRewardView. The grid stops 80 from the bottom, which keeps it clear of
 * the button placed at 20.
 */
import { on } from '#engine';
import { FindCell, XunBaoGetRewardView } from '#src/activities/draws/XunBaoView';
import { Box, Item, MainButton, Popup, Scroll } from '#theme';
import { DialogLayer, List } from '#ui';

export default () => (
  <Popup title="寻宝所得" width={610} height={560} fits>
    <XunBaoGetRewardView level={DialogLayer.PopDlg} />
    <Scroll
      name="listget"
      left={28}
      right={30}
      top={72}
      bottom={80}
      flow="grid"
      gap={8}
      padding={[6, 0]}
      bar={10}
    >
      <List />
      <Box width={70} height={70}>
        <FindCell />
        <Item name="ItemCell" />
      </Box>
    </Scroll>
    <MainButton
      name="btnrock"
      caption="btnrockLabel"
      text="再寻宝50次"
      right={24}
      bottom={20}
      click={on(XunBaoGetRewardView, 'onAgain')}
    />
  </Popup>
);
