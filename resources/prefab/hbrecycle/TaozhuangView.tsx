/*
 * Lays out the list of sets that can be sold back, each row showing a name, its worth, ten item
 * slots and an action.
 */
import { on } from '#engine';
import { SetRow, TaozhuangView } from '#src/workshop/TaozhuangView';
import { Box, HBox, Item, MainButton, Row, Scroll, SecondButton, Stamp, Txt, times, whole } from '#theme';
import { List } from '#ui';
import { Worth } from '../../pieces/buyBack';

/**
 * Submit, claim and the received stamp are all placed at the right end of the row, so one of the
 * three should show at a time. The slots need 10 × 56 + 9 × 9 = 641 in width.
 */
export default () => (
  <Box {...whole}>
    <TaozhuangView />
    <Scroll
      name="list"
      left={0}
      right={14}
      top={0}
      bottom={0}
      gap={7}
      columns={1}
      empty="暂时没有可回收的套装"
    >
      <List />
      <Row height={122}>
        <SetRow />
        <Txt name="name" as="section" left={18} top={12} />
        <Worth left={180} top={12} />
        <HBox name="itemNode" left={18} bottom={14} gap={9}>
          {times(10, (i) => (
            <Item name={`piece${i}`} size={56} />
          ))}
        </HBox>
        <SecondButton name="submitBtn" text="提交" right={16} click={on(SetRow, 'onSubmit')} />
        <MainButton name="getAwardBtn" text="领取" right={16} click={on(SetRow, 'onClaim')} />
        <Stamp name="received" right={26} />
      </Row>
    </Scroll>
  </Box>
);
