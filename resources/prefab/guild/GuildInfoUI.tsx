/*
 * Lays out the guild's main page: facts and bonuses on the left, the notice and recent events on
 * the right, and the upgrade and donate buttons along the bottom left. Every button reports to
 * GuildInfoView, which sits on the root box.
 */
import { on } from '#engine';
import { GuildInfoView } from '#src/guild/GuildInfoView';
import {
  Box,
  HBox,
  Input,
  MainButton,
  Panel,
  Pic,
  Rich,
  Scroll,
  SecondButton,
  Section,
  Txt,
  VBox,
  whole,
} from '#theme';
import { Attributes, Fact } from '../../pieces/guild';

/**
 * The right-hand panels start at LEFT + 12 = 332, so the 12 gap survives a change of this width.
 * The section heading inside takes LEFT - 32 = 288, which leaves 16 on either side.
 */
const LEFT = 320;

/**
 * The notice exists twice in one panel, as scrolling text and as a multi-line input of up to 200
 * characters that starts inactive. They cover nearly the same area, so showing the input means
 * hiding the text. The notice panel ends at 246 and the events panel starts at 258, repeating the
 * 12 gap, and the left panel's bottom inset of 62 makes room for the two buttons.
 */
export default () => (
  <Box {...whole}>
    <GuildInfoView />
    <Panel left={0} top={0} bottom={62} width={LEFT}>
      <HBox top={8} gap={12}>
        <Pic frame="icons/menu-guild" size={40} />
        <Txt name="txtGuildName" as="headline" />
      </HBox>
      <VBox left={16} top={54} gap={0}>
        <Fact label="会长" name="txtLeader" />
        <Fact label="等级" name="txt_lv" />
        <Fact label="成员" name="txt_renshu" />
        <Fact label="帮会资金" name="txt_zichan" />
        <Fact label="我的职位" name="txt_zhiwu_name" />
        <Fact label="我的贡献" name="txt_gongxian_par" />
      </VBox>
      <Section text="帮会加成" left={16} top={230} width={LEFT - 32} />
      <Attributes name="listAtt1" left={12} right={12} top={257} bottom={6} />
    </Panel>
    <HBox left={0} bottom={0} gap={12}>
      <SecondButton name="guildup_upBtn" text="升级" width={150} click={on(GuildInfoView, 'onLevelUp')} />
      <MainButton name="btnGuildJuan" text="捐献" width={150} click={on(GuildInfoView, 'onDonate')} />
    </HBox>
    <Panel left={LEFT + 12} right={0} top={0} height={246}>
      <Section text="帮会公告" left={16} top={18} width={360} />
      <SecondButton
        name="btnEidt"
        caption="Label"
        text="编辑公告"
        small
        width={110}
        right={14}
        top={10}
        click={on(GuildInfoView, 'onEdit')}
      />
      <Scroll name="gonggao_scrollView" left={16} right={24} top={60} bottom={14} columns={1}>
        <Txt name="txt_gongg" width={500} align="left" />
      </Scroll>
      <Input
        name="inputNotice"
        lines
        maxLength={200}
        left={14}
        right={14}
        top={56}
        bottom={12}
        active={false}
      />
    </Panel>
    <Panel left={LEFT + 12} right={0} top={258} bottom={0}>
      <Section text="帮会动态" left={16} top={14} width={500} />
      <Scroll left={16} right={24} top={46} bottom={12} columns={1}>
        <Rich name="listjuanxian" width={500} anchorX={0} align="left" />
      </Scroll>
    </Panel>
  </Box>
);
