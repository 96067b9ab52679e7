/*
 * Lays out the page where monster cards are strengthened: rank tabs on top, a three-column scroll
 * of cards, a side panel with name, strength and attributes, and a footer with the price. The card
 * is written once, beside the List, and carries its own StrongCardRow, while TuJianQiangHuaView
 * sits on the root and takes the press on the rise button. Names such as txtLevel or sum mark
 * nodes whose content is not given here, so renaming one means changing the code that looks it up.
 */
import { on } from '#engine';
import { StrongCardRow, TuJianQiangHuaView } from '#src/cards/TuJianQiangHuaView';
import {
  Badge,
  Box,
  Footer,
  HBox,
  ItemCost,
  MainButton,
  Panel,
  Pic,
  RedDot,
  Rich,
  Scroll,
  Section,
  Steps,
  Txt,
  whole,
} from '#theme';
import { List, UIEffectComp } from '#ui';
import { MonsterCard } from '../../pieces/cards';
import { ListTabs } from '../../pieces/workshop';

/**
 * Width of the side panel. The scroll ends at 330 + 24 = 354 from the right, which leaves a gap of
 * 24, and the widths inside are derived from it: 330 - 16 = 314 fits the insets of 8 around the
 * steps.
 */
const RIGHT = 330;

/**
 * The scroll and the panel share top 54 and bottom 62, which clears the tabs and the footer, so
 * change both together. The cost row and the text for the highest level both stand in the footer,
 * and neither is hidden here; only selectedFlag starts inactive.
 */
export default () => (
  <Box {...whole}>
    <TuJianQiangHuaView />
    <ListTabs name="ranks" left={0} right={0} top={0} />
    <Scroll
      name="cards"
      left={0}
      right={RIGHT + 24}
      top={54}
      bottom={62}
      columns={3}
      gap={[10, 6]}
      padding={[4, 4]}
    >
      <List />
      <Box height={236}>
        <StrongCardRow />
        <Pic name="selectedFlag" frame="common/row-selected" active={false} {...whole} />
        <MonsterCard name="card" width={146} top={2}>
          <RedDot name="dot" right={10} top={12} />
        </MonsterCard>
        <Txt name="txtLevel" as="note" bottom={5} />
      </Box>
    </Scroll>
    <Panel right={0} top={54} bottom={62} width={RIGHT}>
      <HBox left={14} top={10} gap={10}>
        <Txt name="txtName" as="section" />
        <Txt name="txtStrength" as="strong" color="#00FF00" />
        <Badge name="imgLocked" text="未激活" tone="violet" />
      </HBox>
      <Steps name="attributes" width={RIGHT - 16} left={8} right={8} top={44} height={140} />
      <Section text="本品强化总属性" left={14} top={196} width={RIGHT - 28} />
      <Scroll left={14} right={10} top={226} bottom={12} bar={4}>
        <Rich name="sum" as="note" width={RIGHT - 28} align="left" />
      </Scroll>
      <Box name="effect" y={80}>
        <UIEffectComp />
      </Box>
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <HBox name="step" gap={16}>
        <ItemCost name="cost" />
        <MainButton name="btnRise" text="强 化" click={on(TuJianQiangHuaView, 'onRise')}>
          <RedDot name="dotRise" />
        </MainButton>
      </HBox>
      <Txt name="imgMax" as="headline" text="强化已满级" />
    </Footer>
  </Box>
);
