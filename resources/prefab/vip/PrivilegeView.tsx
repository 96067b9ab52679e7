/*
 * Fills the shared LevelsPage with a link to the sponsors and a foot of two layers: the tasks that
 * lead to a level and the gift that can be bought at it. Both layers take the whole foot, so they
 * are alternatives and should not be shown together. Buying and the link go to PrivilegeView, but
 * the button of a task goes to the VipStepRow on its own line.
 */
import { Button, on } from '#engine';
import { PrivilegeView, VipStepRow } from '#src/commerce/PrivilegeView';
import {
  Box,
  color,
  HBox,
  Item,
  MainButton,
  Pic,
  RedDot,
  Rich,
  Row,
  Scroll,
  SecondButton,
  Section,
  Txt,
  whole,
} from '#theme';
import { List } from '#ui';
import { LevelsPage } from '../../pieces/levels';

/**
 * Of the foot height of 186 the task list keeps 186 - 44 - 10 = 132, enough for two lines of 60
 * with a gap of 6; more have to scroll, and there is no bar to show it. In a line the go button
 * and the done mark share the right end, as do the buy button and the notice about the previous
 * level in the gift.
 */
export default () => (
  <LevelsPage
    view={<PrivilegeView />}
    columns={2}
    footHeight={186}
    link={
      <HBox name="goZanzhu" right={18} top={4} height={52}>
        <Button click={on(PrivilegeView, 'onSponsors')} />
        <Txt name="txtSponsor" as="strong" color={color.good} />
        <Pic frame="common/chevron" color={color.good} size={16} />
      </HBox>
    }
    foot={
      <>
        <Box name="tasks" {...whole}>
          <Section text="升级任务" left={20} top={12} width={300} />
          <Txt name="noTips" text="达到上一级后开启" color={color.muted} />
          <Scroll name="taskList" left={18} right={18} top={44} bottom={10} columns={1} gap={6} bar={null}>
            <List />
            <Row height={60}>
              <VipStepRow />
              <Rich name="rich" left={16} width={420} />
              <SecondButton name="goto" text="前往" small right={14} click={on(VipStepRow, 'onGo')} />
              <Txt name="tag" as="strong" text="已完成" color={color.done} right={26} />
            </Row>
          </Scroll>
        </Box>
        <Box name="superGift" {...whole}>
          <Section text="超值礼包" left={20} top={12} width={300} />
          <HBox name="Layout" left={20} bottom={52} gap={8}>
            <Item name="cell0" />
          </HBox>
          <HBox left={20} bottom={14} gap={28}>
            <Txt name="original" color={color.muted} />
            <Txt name="discount" as="strong" size={18} />
          </HBox>
          <Txt name="tips" text="请先购买上一级的超值礼包" color={color.notice} right={24} />
          <MainButton name="btnBuy" text="购买礼包" right={18} bottom={20} click={on(PrivilegeView, 'onBuy')}>
            <RedDot />
          </MainButton>
        </Box>
      </>
    }
  />
);
