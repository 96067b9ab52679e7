/*
 * Lays out a tab list on the left and, beside it, one panel holding four alternative bodies, box1
 * to box4: plain text, a captioned list of item rows, a list of reward blocks, and three effect
 * stands. MijiView fills them by node name, so the names are part of its contract.
 */
import { MijiView, ThingRow, ThingsRow } from '#src/guide/MijiView';
import { Box, HBox, Item, Panel, Pic, Rich, Row, Scroll, times, VBox, whole } from '#theme';
import { List, UIEffectComp } from '#ui';
import { ListMenu } from '../../pieces/workshop';

/**
 * Text width shared by the bodies; a list2 row takes WIDTH - 74 = 526 and starts at 92 to clear
 * its item cell.
 */
const WIDTH = 600;

/**
 * box1, box2 and box3 have the same insets, so they cover one another if more than one is shown.
 */
export default () => (
  <Box {...whole}>
    <MijiView />
    <ListMenu name="tabList" left={0} top={0} bottom={0} width={190} />
    <Panel left={202} right={0} top={0} bottom={0}>
      <Scroll name="box1" left={24} right={28} top={20} bottom={20}>
        <Rich name="txt" size={17} width={WIDTH} align="left" />
      </Scroll>
      <Box name="box2" left={24} right={28} top={20} bottom={20}>
        <Rich name="txt" width={WIDTH} size={17} align="left" left={0} top={8} />
        <Scroll name="list2" left={0} right={0} top={52} bottom={0} columns={1} gap={7}>
          <List />
          <Row>
            <ThingRow />
            <Item name="ItemCell" left={12} />
            <Rich name="txt" width={WIDTH - 74} align="left" left={92} />
          </Row>
        </Scroll>
      </Box>
      <Scroll name="box3" left={24} right={28} top={20} bottom={20} gap={16}>
        <List />
        <VBox width={WIDTH} gap={8} across="start">
          <ThingsRow />
          <Rich name="txt" width={WIDTH} align="left" />
          <HBox height={64} gap={8}>
            {times(8, (i) => (
              <Item name={`cell${i}`} />
            ))}
          </HBox>
        </VBox>
      </Scroll>
      <HBox name="box4" gap={0}>
        {times(3, (i) => (
          <Box width={206} height={300}>
            <Pic frame="windows/stage-floor" width={190} height={45} y={-6} />
            <Box name={`effect${i}`}>
              <UIEffectComp />
            </Box>
          </Box>
        ))}
      </HBox>
    </Panel>
  </Box>
);
