/*
 * Builds the demon hunt window: three targets on top and, below them, either the current round or
 * the rewards for the day. HuntTarget sits on each target, and ChuMoRenWuDlg takes all the
 * buttons. "lay_condition" and "lay_reward" fill the same rectangle, so just one of them should be
 * visible at a time.
 */
import { on } from '#engine';
import { ChuMoRenWuDlg, HuntTarget } from '#src/tasks/ChuMoRenWuDlg';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import {
  Box,
  color,
  Field,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  Scroll,
  Section,
  Stamp,
  Txt,
  times,
  VBox,
  Window,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * Sections and goods use WIDTH - 72 = 688, which matches the margins of 36 on both sides.
 */
const WIDTH = 760;

/**
 * The order of the children matters: the shade covers the figure and its name, and the stamp comes
 * after it to stay bright. The figure stands at 72, inside the floor picture that spans 40 to 96.
 */
const Target = ({ i }: { i: number }) => (
  <Panel name={`img_monster${i}`} width={220} height={220}>
    <HuntTarget />
    <Pic frame="windows/stage-light" width={200} height={190} bottom={20} />
    <Pic frame="windows/stage-floor" width={170} height={56} bottom={40} />
    <Box name="node" bottom={72}>
      <Box name="node_monster">
        <UIDressComp />
      </Box>
    </Box>
    <Txt name="box_name" as="strong" bottom={12} />
    <Pic name="zhezhao" frame="common/white" color={color.shade} opacity={140} {...whole} />
    <Stamp name="complete" text="已击败" y={10} />
  </Panel>
);

/**
 * A sideways strip of items without a scroll bar, centered along its length. The single Item is
 * the template for the list.
 */
const Goods = ({ name, width }: { name: string; width: number }) => (
  <Scroll name={name} sideways width={width} height={68} gap={8} bar={null} along="center">
    <List />
    <Item />
  </Scroll>
);

/**
 * The targets take 3 × 220 + 2 × 10 = 680 of 760 and end at 112 + 220 = 332, 14 above the lower
 * part. There, the two reward columns take 320 + 20 + 320 = 660 of 688.
 */
export default () => (
  <Window title="除魔卫道" width={WIDTH} height={600}>
    <ChuMoRenWuDlg />
    <Field label="今日剩余" value="txt_tasknum" right={36} top={78}>
      <Txt text="次" color={color.second} />
    </Field>
    <HBox top={112} height={220} gap={10}>
      {times(3, (i) => (
        <Target i={i} />
      ))}
    </HBox>

    <Box name="lay_condition" left={36} right={36} top={346} bottom={24}>
      <Field label="进度" value="txt_count" left={0} top={0} height={28}>
        <Rich name="txt_name" />
      </Field>
      <Section text="本环奖励" left={0} top={38} width={WIDTH - 72} />
      <Box left={0} right={0} top={72} height={68}>
        <Goods name="box_item" width={WIDTH - 72} />
      </Box>
      <HBox right={0} bottom={0} height={50}>
        <MainButton name="btn_accecpt" text="接受除魔" click={on(ChuMoRenWuDlg, 'onAccept')} />
        <MainButton name="btn_goto" text="立即前往" click={on(ChuMoRenWuDlg, 'onGo')} />
        <MainButton name="btn_get" text="领取奖励" click={on(ChuMoRenWuDlg, 'onGet')} />
      </HBox>
    </Box>

    <HBox name="lay_reward" left={36} right={36} top={346} bottom={24} gap={20} along="center">
      <VBox gap={12} across="center">
        <Txt as="section" text="今日除魔奖励" />
        <Goods name="box_item1" width={320} />
        <MainButton
          name="btn_getreward"
          caption="btn_getreward_txt"
          text="领取"
          click={on(ChuMoRenWuDlg, 'onFinal')}
        />
      </VBox>
      <VBox gap={12} across="center">
        <HBox gap={6}>
          <Txt name="txt_3" as="section" text="今日充值任意金额" />
          <Txt name="txt_status" as="strong" />
        </HBox>
        <Goods name="box_item2" width={320} />
        <MainButton
          name="btn_getreward2"
          caption="btn_getreward2_txt"
          text="额外双倍"
          click={on(ChuMoRenWuDlg, 'onDoubled')}
        />
      </VBox>
    </HBox>
  </Window>
);
