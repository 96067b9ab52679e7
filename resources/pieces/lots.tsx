/** What the pages of the auction house have in common. */
import { type Handler, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { LotRow } from '#src/trade/LotRow';
import {
  Badge,
  Box,
  Currency,
  color,
  HBox,
  Head,
  HeadLine,
  Item,
  MainButton,
  money,
  Pic,
  type Place,
  Row,
  Scroll,
  SecondButton,
  Txt,
  VBox,
} from '#theme';
import { List, TimerComp } from '#ui';

/** Picture and amount; "money0" and "money1" follow the currency of the lot. */
export const LotPrice = ({
  name,
  icon,
  width = 116,
  children,
}: Place & { name: string; icon: 'money0' | 'money1' }) => (
  <HBox gap={4} width={width}>
    {children}
    <Pic name={icon} frame={money.yuanbao} size={24} />
    <Txt name={name} as="strong" />
  </HBox>
);

/**
 * The `TimerComp` sits on the text node itself, so every use of this piece has a timer of its own.
 * No end time is passed here; it has to be set from outside, through the node called "timer".
 */
export const LotTime = () => (
  <Txt name="timer" as="note">
    <TimerComp />
  </Txt>
);

/**
 * Makes the handler for one column head. `Lots` calls it while it builds the heads, once for each
 * key, so it must return a handler and not sort anything itself. A page could pass `(key) =>
 * on(View, 'onSort', key)`, and the click on 竞拍价 would then bring 'jingpaijia'. Without it,
 * `sort?.()` gives undefined and the heads get no handler. A new key also needs a `Head` that asks
 * for it.
 */
type Sort = (key: 'endTime' | 'jingpaijia' | 'buyNew') => Handler;

/** Lots with their buttons, and below them the purse. */
export const Lots = ({ sort, left = 0, children }: { sort?: Sort; left?: number; children?: Child }) => (
  <Box left={left} right={0} top={0} bottom={0}>
    {children}
    <HeadLine height={46} gap={8}>
      <Head text="剩余时间" width={left ? 224 : 382} sort={sort?.('endTime')} />
      <Head text="竞拍价" width={116} sort={sort?.('jingpaijia')} />
      <Head text="一口价" width={116} sort={sort?.('buyNew')} />
    </HeadLine>
    <Scroll name="list" left={0} right={12} top={50} bottom={46} columns={1} gap={6} empty="暂无拍卖物品">
      <List />
      <Row height={76}>
        <LotRow />
        <HBox left={14}>
          <Item name="cell" size={58} />
          <VBox gap={0} width={left ? 158 : 316}>
            <Txt name="txtName" as="strong" />
            <HBox gap={8}>
              <LotTime />
              <Badge name="imgFlag" text="一口价" tone="violet" />
            </HBox>
          </VBox>
          <LotPrice name="txtBid" icon="money0" />
          <LotPrice name="txtNow" icon="money1" />
        </HBox>
        <HBox right={14}>
          <SecondButton name="btnBid" text="竞拍" small width={80} click={on(LotRow, 'onBid')} />
          <MainButton name="btnBuy" text="购买" small width={80} click={on(LotRow, 'onBuy')} />
        </HBox>
      </Row>
    </Scroll>
    <HBox left={0} bottom={0} gap={12}>
      <Currency kind="yuanbao" value="txtMoney" />
      <Currency kind="zuanshi" value="txtGold" />
      <Txt as="note" text="绑定的元宝和钻石不能用于竞拍" color={color.muted} />
    </HBox>
  </Box>
);
