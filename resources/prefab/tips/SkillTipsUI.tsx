/*
 * Builds the skill tip: icon, name, type, level and cooldown on top, with the text sections below.
 */
import { SkillTips } from '#src/skills/SkillTips';
import { color, HBox, TipFrame, Txt, VBox } from '#theme';
import { SkillIcon } from '../../pieces/skills';
import { Sections } from '../../pieces/tips';

/**
 * The frame holds the content itself, so its padding of 16 makes the margin. Of the head's 316,
 * the icon and gap take 64 + 12 and leave 240 for the texts.
 */
export default () => (
  <HBox gap={0}>
    <SkillTips />
    <TipFrame flow="column" gap={10} padding={[16, 16]}>
      <HBox gap={12} width={316}>
        <SkillIcon size={64} />
        <VBox gap={2}>
          <Txt name="txtName" as="strong" size={18} />
          <HBox gap={14}>
            <Txt name="txtType" as="note" color={color.second} />
            <Txt name="txtLv" as="note" color={color.notice} />
          </HBox>
          <HBox gap={6}>
            <Txt as="note" color={color.muted} text="冷却" />
            <Txt name="txtTime" as="note" color={color.second} />
          </HBox>
        </VBox>
      </HBox>
      <Sections name="sections" />
    </TipFrame>
  </HBox>
);
