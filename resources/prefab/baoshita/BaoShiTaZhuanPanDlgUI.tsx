/*
 * Lays out a prize wheel with eight cells at the left, and the rules, the cost and the start
 * button at the right. The hub of the wheel and the start button call the same method. The cost
 * and the note that all is drawn overlap near the bottom, and both start inactive.
 */
import { on } from '#engine';
import { BaoShiTaZhuanPanDlg } from '#src/bosses/towers/BaoShiTaZhuanPanDlg';
import { LanguageConst } from '#src/data/text/LanguageConst';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import {
  Box,
  color,
  Item,
  MainButton,
  MoneyCost,
  Pic,
  PicButton,
  Popup,
  Rich,
  Section,
  Txt,
  times,
} from '#theme';
import { SettingCheck } from '../../pieces/settings';

/**
 * Distance from the wheel's centre to the centre of each cell.
 */
const RADIUS = 140;
/**
 * Shared by the right column, its headings and the rules, so the text wraps at the column's edge.
 */
const WIDTH = 270;

export default () => (
  <Popup title="神秘转盘" width={800} height={550}>
    <BaoShiTaZhuanPanDlg />
    <Box width={460} height={460} left={20} bottom={16}>
      <Pic frame="wheel/wheel-8" />
      <Pic name="light" frame="wheel/lit-8" active={false} />
      {times(8, (i) => {
        // Half a step is added so that a cell sits in the middle of its eighth: the first is at
        // 22.5 degrees and the next at 67.5.
        const turn = ((i + 0.5) / 8) * 2 * Math.PI;
        // Sine gives x and cosine gives y, so the angle counts from the vertical axis; the first
        // cell lands near x 53.6, y 129.3.
        return <Item name={`cell${i}`} size={62} x={Math.sin(turn) * RADIUS} y={Math.cos(turn) * RADIUS} />;
      })}
      <Pic name="pointer" frame="wheel/pointer" />
      <PicButton frame="wheel/hub" click={on(BaoShiTaZhuanPanDlg, 'onStart')} />
    </Box>
    <Box right={26} width={WIDTH} top={74} bottom={20}>
      <Section text="转盘规则" width={WIDTH} top={0} />
      <Rich width={WIDTH} align="left" left={0} top={36} text={LanguageConst.baoshi_zhuapan} />
      <SettingCheck text="跳过动画" setting={keys.baoshiJumpAnimation} saves left={0} bottom={120} />
      <MoneyCost name="cost" right={0} bottom={62} active={false} />
      <Txt
        name="finished"
        text="今日奖励已全部抽完"
        color={color.notice}
        right={0}
        bottom={72}
        active={false}
      />
      <MainButton
        name="btnStart"
        text="开始抽奖"
        right={0}
        bottom={0}
        click={on(BaoShiTaZhuanPanDlg, 'onStart')}
      />
    </Box>
  </Popup>
);
