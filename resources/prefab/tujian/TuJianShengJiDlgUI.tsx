/*
 * Lays out the dialog that raises the level of one monster card. The card stands on the left with
 * its level below it, the attributes on the right, and the price with the button in the footer.
 * The press goes to onRise of TuJianShengJiDlg, which is mounted on the window itself.
 */
import { on } from '#engine';
import { TuJianShengJiDlg } from '#src/cards/TuJianShengJiDlg';
import {
  Body,
  Box,
  Footer,
  ItemCost,
  MainButton,
  Panel,
  RedDot,
  Section,
  Shine,
  Steps,
  Txt,
  Window,
} from '#theme';
import { UIEffectComp } from '#ui';
import { MonsterCard } from '../../pieces/cards';

/**
 * Width of the attribute panel. The card panel keeps 360 + 12 = 372 free on its right, so 12
 * remain between the two.
 */
const RIGHT = 360;

/**
 * Shine, card and effect share y 16 so that they stay centred on each other; move all three
 * together.
 */
export default () => (
  <Window title="图鉴升级" width={660} height={500}>
    <TuJianShengJiDlg />
    <Body>
      <Panel left={0} top={0} bottom={0} right={RIGHT + 12}>
        <Shine size={260} y={16} />
        <MonsterCard name="card" y={16} />
        <Txt name="txtLevel" as="headline" bottom={8} />
        <Box name="effect" y={16}>
          <UIEffectComp />
        </Box>
      </Panel>
      <Panel right={0} top={0} bottom={0} width={RIGHT}>
        <Section text="图鉴属性" left={14} top={14} width={RIGHT - 28} />
        <Steps name="attributes" width={RIGHT - 16} left={8} right={8} top={48} bottom={12} />
      </Panel>
    </Body>
    <Footer>
      <ItemCost name="cost" left={0} />
      <MainButton name="btnRise" text="升 级" click={on(TuJianShengJiDlg, 'onRise')}>
        <RedDot name="dot" />
      </MainButton>
      <Txt name="imgMax" as="headline" text="已达最高等级" />
    </Footer>
  </Window>
);
