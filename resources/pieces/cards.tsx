/** What the pages of the monster cards have in common. */
import { CaptureSkill } from '#src/cards/CaptureSkill';
import { CardPicture } from '#src/cards/CardPicture';
import { Box, color, HBox, Pic, type Place, Rich, Txt, times, VBox, whole } from '#theme';
import { SkillIcon } from './skills';

/** As the pictures are drawn. */
const [WIDTH, HEIGHT] = [204, 286];
/**
 * The loop below centres the row with the fixed offset `i - 2`, the middle index of five, so
 * another count needs another offset there.
 */
const STONES = 5;

/** `refs({ card: CardPicture })`, then `card.show(row)`. */
export const MonsterCard = ({ width = WIDTH, children, ...place }: Place & { width?: number }) => {
  // Only the width is chosen, and everything else follows from it: a width of 102 gives 0.5, so a
  // height of 143, stones of 12 and steps of 10.5 between them.
  const scale = width / WIDTH;
  // The full-size pictures share one box, so their order decides which covers which. At full size
  // the stones stand at x -42, -21, 0, 21 and 42.
  return (
    <Box width={width} height={HEIGHT * scale} {...place}>
      <CardPicture />
      <Pic name="aura" frame="cards/aura" active={false} {...whole} />
      <Pic name="face" {...whole} />
      <Pic name="frame" {...whole} />
      <Pic name="seal" frame="cards/seal" active={false} {...whole} />
      <Pic name="name" {...whole} />
      {times(STONES, (i) => (
        <Pic
          name={`stone${i}`}
          frame="cards/stone-off"
          size={24 * scale}
          active={false}
          x={(i - 2) * 21 * scale}
          y={-66 * scale}
        />
      ))}
      {children}
    </Box>
  );
};

/** The skill that captures souls: `refs({ skill: CaptureSkill })`, then `skill.show()`. */
export const SoulSkill = ({ width, children, ...place }: Place & { width: number }) => (
  <HBox gap={16} across="start" {...place}>
    <CaptureSkill />
    <SkillIcon size={72}>{children}</SkillIcon>
    <VBox gap={4}>
      <HBox gap={12}>
        <Txt name="txtSkill" as="headline" size={21} />
        <Txt name="txtLevel" as="strong" color={color.notice} />
        <Txt text="[主动技能]" as="note" />
        <Txt name="txtCd" as="note" />
      </HBox>
      <Rich name="txtDesc" as="note" width={width} align="left" />
    </VBox>
  </HBox>
);
