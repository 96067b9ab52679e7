/*
 * Lays out the bag: tabs above a grid of slots, then the capacity, two currencies and a row of
 * actions. The actions all go to BagDlg, which sits in the window beside the nodes it can reach by
 * their names.
 */
import { on } from '#engine';
import { BagDlg } from '#src/items/BagDlg';
import { Currency, Field, HBox, ItemGrid, MainButton, SecondButton, TopTabs, Txt, Window } from '#theme';
import { TimerComp, TipsComp } from '#ui';
import { Slot } from '../../pieces/slot';

/**
 * The timer stands inside the tidy button, so the countdown moves with it. The names of nodes and
 * handlers are plain strings, so a rename here has to be matched wherever they are looked up.
 */
export default () => (
  <Window title="背包" pair>
    <BagDlg />
    <TopTabs name="ToggleGroup" left={36} top={76} tabs={['全部', '装备', '其他']} />
    <ItemGrid name="ScrollView" left={24} right={24} top={115} bottom={127}>
      <Slot />
    </ItemGrid>
    <Field label="容量" value="txtBagNum" left={28} bottom={84} />
    <HBox right={28} bottom={82} gap={10}>
      <Currency name="iconMoney" kind="yuanbao" value="txtMoney">
        <TipsComp />
      </Currency>
      <Currency name="iconGold" kind="zuanshi" value="txtGold">
        <TipsComp />
      </Currency>
    </HBox>
    <HBox bottom={26} gap={7}>
      <SecondButton name="btnZhengli" text="整理" click={on(BagDlg, 'onTidy')}>
        <Txt name="txtTimer" as="count" right={12} top={4}>
          <TimerComp />
        </Txt>
      </SecondButton>
      <SecondButton name="btnStorage" text="仓库" click={on(BagDlg, 'onStorage')} />
      <SecondButton name="btnDecompose" text="分解" click={on(BagDlg, 'onDecompose')} />
      <MainButton name="btnRecyle" text="回收" click={on(BagDlg, 'onRecycle')} />
    </HBox>
  </Window>
);
