/*
 * Shows a skill on top, slots in three columns below it, and a footer with the extractions left
 * today. The buttons in a slot call its SoulSlot, while the rules and plus buttons call
 * TuJianLianHuaView.
 */
import { on } from '#engine';
import { SoulSlot, TuJianLianHuaView } from '#src/cards/TuJianLianHuaView';
import {
  Box,
  color,
  Footer,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  PicButton,
  Scroll,
  SecondButton,
  Txt,
  whole,
} from '#theme';
import { List, TimerComp } from '#ui';
import { SoulSkill } from '../../pieces/cards';

/**
 * A slot holds the parts for all its states at once: btnHurry and btnExtract share one spot, and
 * the card back, the timer and the item overlap. None starts inactive, so SoulSlot has to hide
 * what doesn't apply. The timer follows the card back so that it is drawn over it.
 */
export default () => (
  <Box {...whole}>
    <TuJianLianHuaView />
    <Panel left={0} right={0} top={0} height={122}>
      <SoulSkill name="skill" left={18} width={720} />
    </Panel>
    <Scroll name="souls" left={0} right={14} top={132} bottom={58} columns={3} gap={[10, 10]}>
      <List />
      <Panel height={228}>
        <SoulSlot />
        <Txt name="txtName" as="strong" top={12} />
        <Pic name="unknown" frame="cards/back" width={74} height={104} y={24} />
        <Txt name="timer" as="headline" outline size={22} color={color.notice} y={-44}>
          <TimerComp />
        </Txt>
        <Item name="cell" size={76} y={6} />
        <SecondButton
          name="btnHurry"
          text="快速炼化"
          small
          width={110}
          bottom={8}
          click={on(SoulSlot, 'onHurry')}
        />
        <MainButton
          name="btnExtract"
          text="提取"
          small
          width={110}
          bottom={8}
          click={on(SoulSlot, 'onExtract')}
        />
      </Panel>
    </Scroll>
    <Footer left={0} right={0} bottom={0}>
      <HBox left={0} gap={8}>
        <SecondButton text="规则" small click={on(TuJianLianHuaView, 'onHelp')} />
      </HBox>
      <Txt text="今日剩余提取次数" as="note" />
      <Txt name="txtCount" as="strong" size={18} />
      <PicButton frame="common/plus" size={46} click={on(TuJianLianHuaView, 'onAdd')} />
    </Footer>
  </Box>
);
