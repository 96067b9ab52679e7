/*
 * Shows four pieces side by side, with a panel at the right for the suit and its effects. Each
 * piece carries its own PlanPiece, which takes the press of that column's button, while the texts
 * of the suit stand outside the pieces.
 */
import { on } from '#engine';
import { BaFuXuanBingDlg, PlanPiece } from '#src/commerce/BaFuXuanBingDlg';
import { Body, Box, MainButton, Panel, Pic, Rich, Section, Stamp, size, times, VBox, Window } from '#theme';
import { UIEffectComp } from '#ui';

/**
 * Width of one piece; with the gap of 8 the columns start at 0, 204, 408 and 612.
 */
const WIDTH = 196;

/**
 * The names piece0 to piece3 come from the index, while the children have the same names in every
 * piece.
 */
export default () => (
  <Window title="玄 兵" {...size.hub} height={640}>
    <BaFuXuanBingDlg />
    <Body footer={false}>
      {times(4, (i) => (
        <Panel name={`piece${i}`} left={i * (WIDTH + 8)} width={WIDTH} top={0} bottom={0}>
          <PlanPiece />
          <Pic name="txtName" frame="plan/xbzy_img1" top={12} />
          <Box name="effectNode" top={124}>
            <UIEffectComp />
          </Box>
          <Pic name="kf_giftbox" frame="plan/xbzy_zs1" top={56} />
          <Rich name="rich" width={168} left={16} top={216} />
          <MainButton name="btnGo" text="前往获取" bottom={18} click={on(PlanPiece, 'onGo')} />
          <Stamp name="img_ycd" text="已穿戴" bottom={20} />
        </Panel>
      ))}
      <Panel name="box1" right={0} top={0} bottom={0} width={250}>
        <VBox left={20} top={18} gap={14}>
          <Section text="玄兵套装" width={210} />
          <Rich name="txt2" width={210} as="strong" />
          <Rich name="richEquip" width={210} />
          <Section text="套装效果" width={210} />
          <Rich name="richSuit" width={210} />
        </VBox>
      </Panel>
    </Body>
  </Window>
);
