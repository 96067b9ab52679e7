/*
 * Lays out the storage: five page tabs above one grid of slots, with the capacity, a greeting and
 * the actions below. The tabs share the single grid, so a page is a change of its content and not
 * another node.
 */
import { on } from '#engine';
import { StorageDlg } from '#src/items/StorageDlg';
import { Greeting } from '#src/ui/Greeting';
import { color, Field, HBox, ItemGrid, MainButton, SecondButton, TopTabs, Txt, Window } from '#theme';
import { TimerComp } from '#ui';
import { Slot } from '../../pieces/slot';

/**
 * The caption btnTxt gives the label of the quick button a name of its own, by which its text can
 * be found.
 */
export default () => (
  <Window title="仓库" pair>
    <StorageDlg />
    <TopTabs
      name="tab"
      left={36}
      top={76}
      tabWidth={92}
      tabs={['第一页', '第二页', '第三页', '第四页', '第五页']}
    />
    <ItemGrid name="ScrollView" left={24} right={24} top={115} bottom={127}>
      <Slot />
    </ItemGrid>
    <Field label="容量" value="txtBagNum" left={28} bottom={84} />
    <Txt as="note" color={color.muted} right={28} bottom={84}>
      <Greeting npc="1001006" />
    </Txt>
    <HBox name="foot" bottom={26} gap={14}>
      <SecondButton text="寻宝仓库" click={on(StorageDlg, 'onFinds')} />
      <SecondButton name="btnZhengli" text="整理" click={on(StorageDlg, 'onTidy')}>
        <Txt name="txtTimer" as="count" right={12} top={4}>
          <TimerComp />
        </Txt>
      </SecondButton>
      <MainButton name="btnQuick" text="快速存取" caption="btnTxt" click={on(StorageDlg, 'onQuick')} />
    </HBox>
  </Window>
);
