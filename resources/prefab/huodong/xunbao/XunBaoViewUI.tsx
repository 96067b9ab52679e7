/*
 * Builds the draw page in layers: a panel, a masked poster, then info, reward boxes, a progress
 * bar and controls on top. The boxes and the bar share TRACK, which keeps each box over its share
 * of the bar. The draw buttons pass their count to onDraw on XunBaoView.
 */
import { Mask, on } from '#engine';
import { XunBaoView } from '#src/activities/draws/XunBaoView';
import { PlatformManager } from '#src/platform/PlatformManager';
import { UserConfigConst } from '#src/settings/UserConfigConst';
import {
  Bar,
  Box,
  color,
  HBox,
  HudPlate,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  SecondButton,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { TimerComp } from '#ui';
import { SettingCheck } from '../../../pieces/settings';

/**
 * Length of the bar and the span of the boxes. Their x counts from the middle, so half is
 * subtracted: i = 0 gives 1 / 5 × 520 − 260 = −156, and i = 4 gives 260, the right end. The holder
 * is 120 wider so that the last 100-wide box, reaching 310, stays within its 320.
 */
const TRACK = 520;
/** Boxes stand over the bar. */
const BOXES = 5;

/**
 * One count feeds the node name, the label and the handler's argument: 10 gives btnrock10 and
 * onDraw with 10.
 */
const Draw = ({ count }: { count: number }) => {
  // Only 50 gets the main style. The variable needs its capital, since JSX reads a lowercase tag
  // as a built-in element.
  const Kind = count === 50 ? MainButton : SecondButton;
  return <Kind name={`btnrock${count}`} text={`寻宝${count}次`} click={on(XunBaoView, 'onDraw', count)} />;
};

/**
 * The count box starts at x = 20 − 260 = −240, near the bar's left end.
 */
export default () => (
  <Box {...whole}>
    <XunBaoView />
    <Panel {...whole} />
    <Box left={3} right={3} top={3} bottom={3}>
      <Mask />
      <Pic name="poster" width={872} height={630} bottom={PlatformManager.isMobileGame ? 205 : 256} />
    </Box>
    <VBox left={20} top={16} gap={6} padding={[12, 14]}>
      <HudPlate {...whole} />
      <HBox gap={10}>
        <Txt as="note" text="剩余时间" />
        <Txt name="endtime" as="strong" color={color.good}>
          <TimerComp />
        </Txt>
      </HBox>
      <Rich name="activeIndesc" width={300} align="left" />
    </VBox>
    <SecondButton
      name="btn_wenhao"
      text="概率说明"
      small
      right={16}
      top={12}
      click={on(XunBaoView, 'onRules')}
    />
    <HudPlate left={16} right={16} bottom={78} height={216}>
      <Box name="box_item" width={TRACK + 120} height={130} y={36}>
        {times(BOXES, (i) => (
          <Box name={`box${i + 1}`} width={100} height={124} x={((i + 1) / BOXES) * TRACK - TRACK / 2}>
            <Item name="ItemCell" size={80} top={0} />
            <Rich name="txt_limit" bottom={8} />
          </Box>
        ))}
      </Box>
      <Box width={TRACK} height={60} y={-62}>
        <Bar name="progress" width={TRACK} />
        <Box name="box_count" width={64} height={28} x={20 - TRACK / 2} y={-27}>
          <Txt name="txt_count" as="strong" size={18} color={color.notice} />
        </Box>
      </Box>
    </HudPlate>
    <HBox left={24} bottom={30} gap={6}>
      <Txt text="寻宝令" color={color.second} />
      <Txt name="txtKeys" as="strong" size={18} />
    </HBox>
    <SettingCheck text="不显示结果" setting={UserConfigConst.xunbaoShowReward} saves left={196} bottom={28} />
    <HBox right={20} bottom={20} gap={12}>
      <Draw count={1} />
      <Draw count={10} />
      <Draw count={50} />
    </HBox>
  </Box>
);
