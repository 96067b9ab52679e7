/*
 * Builds the gem page: the chosen thing with four sockets around it on the left, attributes and
 * the gems of the bag on the right, and the actions in the footer. `BaoshiView` on the root takes
 * the presses on sockets, places, rules and actions, with an index where there are several alike.
 * `SocketCell` and `GemRow` sit on the nodes whose named children they go with.
 */
import { Button, on } from '#engine';
import { BaoshiView, GemRow, SocketCell } from '#src/forge/BaoshiView';
import {
  Badge,
  Box,
  color,
  Footer,
  HBox,
  Item,
  ItemCost,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  Steps,
  TopTabs,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { List, UIEffectComp } from '#ui';
import { Places } from '../../pieces/forge';

/**
 * Width of the right panel. The left one ends at RIGHT + 12 = 352 from the right edge, which
 * leaves a gap of 12; the widths of the texts follow from it too.
 */
const RIGHT = 340;
/**
 * Side of a socket; the gem in it and the place of its name depend on it.
 */
const CELL = 62;

/**
 * Odd numbers stand on the right and the first two above, so 0 is upper left, 1 upper right, 2
 * lower left and 3 lower right. The name goes at -62 / 2 - 14 = -45, just below the cell. The
 * `chosen` frame reaches 6 beyond each edge, 74 in all, and so surrounds the cell.
 */
const Socket = ({ i }: { i: number }) => (
  <Box name={`socket${i}`} width={CELL} height={CELL} x={i % 2 ? 104 : -104} y={i < 2 ? 92 : -72}>
    <SocketCell />
    <Button click={on(BaoshiView, 'onSocket', i)} />
    <Pic frame="common/cell" {...whole} />
    <Pic frame="common/plus-sign" size={24} opacity={120} />
    <Pic name="lock" frame="common/cell-lock" {...whole} />
    <Item name="item" size={CELL} />
    <Pic name="better" frame="common/pub_isbetter" right={3} bottom={4} />
    <Badge name="up" text="升" tone="jade" right={2} bottom={2} />
    <Pic name="chosen" frame="common/cell-selected" left={-6} right={-6} top={-6} bottom={-6} />
    <Txt name="txtName" as="note" size={14} y={-CELL / 2 - 14} />
    <Box name="effect">
      <UIEffectComp />
    </Box>
    <RedDot />
  </Box>
);

/**
 * `attributes` takes the space from 54 to 152 and `kinds` follows at 154, so a taller block of
 * attributes needs the tabs and the list moved down. `txtNote` at 84 lies inside that same space
 * and would cover attributes shown with it. `Places` gets a function that makes a handler for each
 * index, not one handler for all.
 */
export default () => (
  <Box {...whole}>
    <BaoshiView />
    <Panel left={0} right={RIGHT + 12} top={0} bottom={62}>
      <Pic frame="windows/stage-light" size={300} opacity={170} />
      <Txt name="txtThing" as="headline" size={22} y={66} />
      <Item name="thing" size={84} y={4} />
      {times(4, (i) => (
        <Socket i={i} />
      ))}
      <HBox name="link" bottom={0} height={48}>
        <Button click={on(BaoshiView, 'onTower')} />
        <Txt as="note" color={color.link} text="前往宝石塔获得宝石" />
      </HBox>
      <Places choose={(i) => on(BaoshiView, 'onPlace', i)} />
    </Panel>
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      <Section text="宝石属性" left={14} top={14} width={RIGHT - 120} />
      <SecondButton text="规则" small width={76} right={10} top={8} click={on(BaoshiView, 'onHelp')} />
      <Steps name="attributes" width={RIGHT - 16} left={8} right={8} top={54} height={98} />
      <Rich name="txtNote" as="note" top={84} width={RIGHT - 40} align="center" />
      <TopTabs name="kinds" left={14} top={154} tabs={['普通宝石', '全能宝石']} />
      <Scroll
        name="gems"
        left={14}
        right={24}
        top={200}
        bottom={12}
        columns={1}
        gap={5}
        bar={6}
        empty="背包中没有宝石"
      >
        <List />
        <Row height={56} selectable>
          <GemRow />
          <Item name="item" size={46} left={8} />
          <VBox left={66} gap={0}>
            <Txt name="txtName" as="strong" />
            <Txt name="txtGives" as="note" color={color.muted} />
          </VBox>
        </Row>
      </Scroll>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0} gap={12}>
        <SecondButton name="btnFill" text="一键镶嵌" click={on(BaoshiView, 'onFill')} />
        <SecondButton name="btnRaise" text="一键升级" click={on(BaoshiView, 'onRaise')} />
        <ItemCost name="cost" />
      </HBox>
      {/* The first one: when it has nothing more to do, no other takes its place. */}
      <SecondButton name="btnSwap" text="替换" click={on(BaoshiView, 'onSwap')} />
      <SecondButton name="btnRemove" text="卸下" click={on(BaoshiView, 'onRemove')} />
      <Txt name="imgMax" as="headline" text="已达最高等级" />
      <MainButton name="btnOpen" text="开孔" click={on(BaoshiView, 'onOpen')} />
      <MainButton name="btnSet" text="镶嵌" click={on(BaoshiView, 'onSet')} />
      <MainButton name="btnUpgrade" text="升级" click={on(BaoshiView, 'onUpgrade')} />
    </Footer>
  </Box>
);
