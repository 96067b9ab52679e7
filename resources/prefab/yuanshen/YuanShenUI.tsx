/*
 * Builds a window with one scrolling column, in which the `Row` beside `List` describes an entry:
 * item, texts, cost and a compose button.
 */
import { on } from '#engine';
import { SpiritRow, YuanShenView } from '#src/growth/spirit/YuanShenView';
import {
  Body,
  Box,
  Item,
  ItemCost,
  MainButton,
  RedDot,
  Row,
  Scroll,
  Stamp,
  size,
  Txt,
  VBox,
  Window,
} from '#theme';
import { List } from '#ui';

/**
 * The button's click names `SpiritRow` and not the view, so a press is handled by the row it
 * belongs to. `btnCompose` and `done` take the same place at the right end and would overlap if
 * both were shown.
 */
export default () => (
  <Window title="元神" {...size.rewards}>
    <YuanShenView />
    <Body footer={false}>
      <Scroll name="list" left={0} right={14} top={0} bottom={0} columns={1} gap={7}>
        <List />
        <Row height={92}>
          <SpiritRow />
          <Item name="cell" left={14} />
          <VBox left={96} gap={1}>
            <Txt name="txtName" as="strong" size={18} />
            <Txt name="txtBefore" as="note" />
            <Txt name="txtMaterial" as="note" />
          </VBox>
          <Box left={330} width={150} height={44}>
            <ItemCost name="cost" left={0} />
          </Box>
          <MainButton name="btnCompose" text="合 成" right={16} click={on(SpiritRow, 'onCompose')}>
            <RedDot />
          </MainButton>
          <Stamp name="done" text="已合成" right={24} />
        </Row>
      </Scroll>
    </Body>
  </Window>
);
