import { on } from '#engine';
import { BaFuXuanBingDlg, PlanPiece } from '#src/commerce/BaFuXuanBingDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Body, Box, MainButton, Panel, Pic, Rich, Scroll, Section, Stamp, size, VBox, Window } from '#theme';
import { List, UIEffectComp } from '#ui';

/** As high as the window leaves room. */
const HEIGHT = () => (PlatformManager.isMobileGame ? 525 : 536);

export default () => (
  <Window title="玄 兵" {...size.hub} height={640}>
    <BaFuXuanBingDlg />
    <Body footer={false}>
      <Scroll name="boxs" left={0} right={262} top={0} bottom={0} columns={4} gap={8} bar={null}>
        <List />
        <Panel height={HEIGHT()}>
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
      </Scroll>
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
