import { on } from '#engine';
import { XunBaoView } from '#src/activities/draws/XunBaoView';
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
  whole,
} from '#theme';
import { TimerComp } from '#ui';
import { SettingCheck } from '../../../pieces/settings';

const TRACK = 520;
/** Boxes stand over the bar. */
const BOXES = 5;

const Draw = ({ count }: { count: number }) => {
  const Kind = count === 50 ? MainButton : SecondButton;
  return <Kind name={`btnrock${count}`} text={`寻宝${count}次`} click={on(XunBaoView, 'onDraw', count)} />;
};

export default () => (
  <Box {...whole}>
    <XunBaoView />
    <Panel {...whole}>
      <Pic frame="windows/stage-light" />
    </Panel>
    <HBox left={24} top={16} gap={10}>
      <Txt as="note" text="剩余时间" />
      <Txt name="endtime" as="strong" color={color.good}>
        <TimerComp />
      </Txt>
    </HBox>
    <SecondButton
      name="btn_wenhao"
      text="概率说明"
      small
      right={16}
      top={12}
      click={on(XunBaoView, 'onRules')}
    />
    <Rich name="activeIndesc" top={56} width={780} />
    <Box name="box_item" width={TRACK + 120} height={130} y={40}>
      {times(BOXES, (i) => (
        <Box name={`box${i + 1}`} width={100} height={124} x={((i + 1) / BOXES) * TRACK - TRACK / 2}>
          <Item name="ItemCell" size={80} top={0} />
          <Rich name="txt_limit" bottom={8} />
        </Box>
      ))}
    </Box>
    <Box width={TRACK} height={60} y={-60}>
      <Bar name="progress" width={TRACK} />
      <Box name="box_count" width={64} height={34} x={20 - TRACK / 2} y={-32}>
        <HudPlate {...whole} />
        <Txt name="txt_count" as="strong" color={color.notice} />
      </Box>
    </Box>
    <HBox left={24} bottom={30} gap={6}>
      <Txt text="寻宝钥匙" color={color.second} />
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
