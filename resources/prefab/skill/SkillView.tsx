/*
 * Shows the skills as a selectable list on the left and the details of one skill on the right.
 * SkillView sits on the root, each row has its own SkillListItem, and each of the two level blocks
 * has its own LevelPart. The details scroll between a fixed heading and a fixed upgrade line, so
 * long descriptions push neither away.
 */
import { LevelPart, SkillListItem, SkillView } from '#src/skills/SkillView';
import { TalentMark } from '#src/skills/TalentMark';
import {
  Badge,
  Bar,
  Box,
  color,
  HBox,
  Panel,
  Pic,
  Rich,
  Row,
  Scroll,
  Section,
  Shine,
  Stamp,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { List, TipsComp } from '#ui';
import { SkillIcon } from '../../pieces/skills';

/**
 * Shared by the list and the panel beside it, which starts at 316 + 24 = 340, so the gap stays
 * when the list is widened.
 */
const LIST = 316;
/**
 * Keeps headings and descriptions equally wide. The talents take 3 × 84 + 2 × 30 = 312 and fit
 * within it.
 */
const WIDTH = 370;

/**
 * One block for both the current and the next level. The child names are the same in both, so only
 * the block's own name tells them apart.
 */
const Level = ({ name, title }: { name: string; title: string }) => (
  <VBox name={name} gap={6}>
    <LevelPart />
    <Section text={title} width={WIDTH} />
    <HBox gap={10}>
      <Txt name="lbCd" color={color.second} />
      <Txt name="txtCd" as="strong" />
    </HBox>
    <Rich name="txtDesc" width={WIDTH} align="left" />
  </VBox>
);

/**
 * In a row, "txtStatus" and "lvNode" share the lower left corner at 76, and the level group runs
 * to 76 + 34 + 10 + 176 = 296, under the badge at the right. Showing them together would print one
 * over the other.
 */
export default () => (
  <Box {...whole}>
    <SkillView />
    <Scroll name="skillList" left={0} width={LIST} top={0} bottom={0} columns={1} gap={7}>
      <List />
      <Row height={76} selectable>
        <SkillListItem />
        <SkillIcon size={54} left={10} />
        <Txt name="txtName" as="strong" left={76} top={12} />
        <Txt name="txtType" as="note" color={color.muted} right={14} top={12} />
        <Txt name="txtStatus" as="note" color={color.off} text="未学习" left={76} bottom={12} />
        <Badge name="imgFlag" text="首充" right={14} bottom={12} />
        <HBox name="lvNode" left={76} bottom={10} gap={10}>
          <Txt name="txtLv" as="note" color={color.notice} width={34} align="left" />
          <Bar name="progress" width={176} height={18}>
            <Txt name="txtPro" as="count" />
          </Bar>
        </HBox>
      </Row>
    </Scroll>
    <Panel left={LIST + 24} right={0} top={0} bottom={0}>
      <Shine size={170} top={-16} />
      <SkillIcon name="emblem" size={84} top={26} />
      <Txt name="txtName" as="headline" top={118} />
      <Stamp name="maxNode" text="满级" right={34} top={44} />
      <Scroll left={16} right={16} top={162} bottom={64} gap={18} bar={8}>
        <Level name="currNode" title="当前等级" />
        <Level name="nextNode" title="下一等级" />
        <VBox name="telentNode" gap={10}>
          <Section text="天赋" width={WIDTH} />
          <HBox gap={30}>
            {times(3, (i) => (
              <Box name={`talent${i}`} width={84} height={86}>
                <TalentMark />
                <TipsComp />
                <Pic name="icon" size={56} top={0} />
                <Txt name="txt_status" as="note" bottom={0} />
              </Box>
            ))}
          </HBox>
        </VBox>
      </Scroll>
      <Rich name="txt_updesc" as="strong" bottom={22} />
    </Panel>
  </Box>
);
