/*
 * Lays out the window where a power is activated for a cost. The dialog component sits on the
 * window itself, and both buttons call it by method name, so renaming those methods means changing
 * the strings here. In the list, the row after List carries its own BerserkRow.
 */
import { on } from '#engine';
import { BerserkRow, KuangBaoZhiLiDialog } from '#src/skills/KuangBaoZhiLiDialog';
import {
  Box,
  color,
  Footer,
  HBox,
  MainButton,
  Panel,
  Row,
  Scroll,
  SecondButton,
  Shine,
  SkillCell,
  Txt,
  Window,
} from '#theme';
import { List, UIEffectComp } from '#ui';

/**
 * Shine, skill cell and effect share y 20, so they stay concentric; move them together. The panel
 * ends at 24 + 210 = 234, which leaves 16 before the list.
 */
export default () => (
  <Window title="狂暴之力" width={620} height={500}>
    <KuangBaoZhiLiDialog />
    <Panel left={24} top={86} bottom={88} width={210}>
      <Shine size={204} y={20} />
      <SkillCell size={96} enamel="cinnabar" icon="rage" y={20} />
      <Box name="iconEffect" y={20} scaleX={1.5} scaleY={1.5}>
        <UIEffectComp />
      </Box>
      <Txt as="note" text="攻势如狂，所向披靡" color={color.second} bottom={24} />
    </Panel>
    <Scroll name="list_attrcur" left={250} right={24} top={86} bottom={88} gap={6} columns={1} bar={null}>
      <List />
      <Row height={47}>
        <BerserkRow />
        <Txt name="attname" color={color.second} left={12} />
        <Txt name="attrvalue" as="strong" color={color.good} right={16} />
      </Row>
    </Scroll>
    <Footer>
      <HBox left={0}>
        <SecondButton name="btn_wenhao" text="规则" small click={on(KuangBaoZhiLiDialog, 'onBtnClick')} />
      </HBox>
      <HBox name="needNode" gap={6}>
        <Txt text="激活需要" color={color.second} />
        <Txt name="txt_needmoney" as="strong" />
      </HBox>
      <MainButton name="btn_jihuo" text="激活" click={on(KuangBaoZhiLiDialog, 'onBtnJiHuoClick')} />
    </Footer>
  </Window>
);
