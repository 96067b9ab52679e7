/*
 * Lays out the guild skills page: a list of selectable skills on the left and the details of one
 * skill on the right. The details compare the bonuses of the current level with those of the next
 * and end in the cost and the upgrade button, which reports to GuildSkillsViewUI.
 */
import { on } from '#engine';
import { GuildSkillRow, GuildSkillsViewUI } from '#src/guild/GuildSkillsViewUI';
import { Box, color, HBox, MainButton, Panel, Pic, Rich, Row, Scroll, Section, Txt, whole } from '#theme';
import { List } from '#ui';
import { Attributes } from '../../pieces/guild';

/**
 * Width of the detail panel. The skill list keeps RIGHT + 26 = 426 free on its right, and headings
 * take RIGHT - 32 = 368, 16 in from either side.
 */
const RIGHT = 400;

/**
 * The contents of the detail panel sit in rightNode, which starts inactive, so the panel is a bare
 * frame until that node is switched on. At the bottom, 已满级 and downNode use the same space: the
 * text stands at 40, within downNode's range of 16 to 116. The text starts inactive, so a skill at
 * its top level needs both nodes switched over.
 */
export default () => (
  <Box {...whole}>
    <GuildSkillsViewUI />
    <Scroll name="list_hskill" left={0} right={RIGHT + 26} top={0} bottom={0} columns={1} gap={6}>
      <List />
      <Row height={82} selectable>
        <GuildSkillRow />
        <Pic name="guildupjn" size={58} left={14} />
        <Txt name="txt_name" as="strong" size={18} left={88} top={14} />
        <Txt name="addAtt" as="note" left={88} bottom={14} />
        <Txt name="txt_lv" as="strong" right={18} />
        <Box name="mask" {...whole} active={false}>
          <Pic frame="common/white" color={color.shade} opacity={190} left={3} right={3} top={3} bottom={3} />
          <Txt name="txtStatus" as="strong" color={color.notice} />
        </Box>
      </Row>
    </Scroll>
    <Panel right={0} top={0} bottom={0} width={RIGHT}>
      <Box name="rightNode" {...whole} active={false}>
        <HBox top={12} height={60} gap={14}>
          <Pic name="img_skill_curicon" size={58} />
          <Txt name="txt_skill_curlv" as="headline" />
        </HBox>
        <Section text="当前等级" left={16} top={84} width={RIGHT - 32} />
        <Attributes name="list_attrcur" left={16} right={16} top={112} height={64} />
        <Section text="下一等级" left={16} top={184} width={RIGHT - 32} />
        <Attributes name="list_attrnext" left={16} right={16} top={212} bottom={112} />
        <Txt name="img_ymj" as="headline" text="已满级" bottom={40} active={false} />
        <Box name="downNode" left={0} right={0} bottom={16} height={100}>
          <HBox top={4}>
            <Txt text="消耗贡献" color={color.second} />
            <Rich name="txt_needcount" as="strong" />
          </HBox>
          <MainButton
            name="btn_up"
            text="升级"
            width={170}
            bottom={4}
            click={on(GuildSkillsViewUI, 'onUpLvBtn')}
          />
        </Box>
      </Box>
    </Panel>
  </Box>
);
