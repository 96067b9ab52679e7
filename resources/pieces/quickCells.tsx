/** The quick bar in the main interface. */
import { Button, on } from '#engine';
import { CellType } from '#src/data/const/quickBar';
import { MainFight } from '#src/hud/MainFight';
import { QuickCell } from '#src/skills/QuickCell';
import { QuickSlots } from '#src/skills/QuickSlots';
import {
  Box,
  Caption,
  Cooling,
  Divider,
  HBox,
  Medal,
  Pic,
  type Place,
  SkillButton,
  TipFrame,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { TipsComp, UIEffectComp } from '#ui';

const { ITEM_CELL, SKILL_CELL } = CellType;
/**
 * Twelve cells take 696, and the twelve gaps of 5 around them and the divider take 60. That makes
 * 756 of the 782 in KeyCells, before the divider's own width, so there is little room for larger
 * cells.
 */
const SIZE = 58;
/**
 * The number in a node's name is the same as the index its QuickCell gets. KeyCells, SkillWheel
 * and QuickItems all build their names here, which keeps the two in step.
 */
const slot = (index: number) => `slot${index}`;

/**
 * The index alone decides the kind: 5 is still a skill, 6 is the first item. The same border
 * stands in KeyCells, in `items={[6, 6]}` and in the two groups of six beside the divider, so all
 * of them must move together.
 */
const KeyCell = ({ index }: { index: number }) => (
  <Box name={slot(index)} width={SIZE} height={SIZE}>
    <Button />
    <TipsComp />
    <QuickCell index={index} cellType={index < 6 ? SKILL_CELL : ITEM_CELL} />
    <Pic name="cellBg" frame="common/cell" {...whole} />
    <Pic name="add" active={false} />
    <Pic name="icon" width={SIZE} height={SIZE} />
    <Cooling />
    <Txt name="txt_key" as="count" left={6} top={4} />
    <Txt name="txt_num" as="count" right={6} bottom={4} />
    <Box name="sh_effect">
      <UIEffectComp />
    </Box>
  </Box>
);

/** For keys and mouse. */
export const KeyCells = (place: Place) => (
  <TipFrame width={782} height={78} blockInput={true} {...place}>
    <QuickSlots skills={[0, 12]} items={[6, 6]} share />
    <HBox gap={5}>
      {times(6, (i) => (
        <KeyCell index={i} />
      ))}
      <Divider upright height={50} />
      {times(6, (i) => (
        <KeyCell index={6 + i} />
      ))}
    </HBox>
  </TipFrame>
);

/** From the lower right corner of the screen. */
const HUB = { right: 122, bottom: 122 };
/** Around the attack: how far, where the first one stands, and how far apart they are in degrees. */
const RINGS = [
  { radius: 146, first: 187, step: 36, size: 82 },
  { radius: 232, first: 186, step: 20, size: 66 },
] as const;

/**
 * Takes 0 to 7: the first four go on the inner ring, the rest on the outer, and `index % 4` counts
 * the steps within a ring. Angles run from the right through the top to the left, and each step
 * takes some degrees off. `right` grows leftwards, hence the minus before the cosine; half the
 * size comes off because the ring gives the button's middle, not its edge. Index 0 stands at 187
 * degrees, which gives right 226, bottom 63, size 82. Index 4 starts the outer ring at 186
 * degrees: right 320, bottom 65, size 66. An index of 8 would land on the place of 4.
 */
function around(index: number) {
  const { radius, first, step, size } = RINGS[index < 4 ? 0 : 1];
  const angle = ((first - (index % 4) * step) * Math.PI) / 180;
  const right = Math.round(HUB.right - radius * Math.cos(angle) - size / 2);
  const bottom = Math.round(HUB.bottom + radius * Math.sin(angle) - size / 2);
  return { right, bottom, size };
}

/** The usual attack and eight skills around it. */
export const SkillWheel = ({ name }: { name: string }) => (
  <Box name={name} right={0} bottom={0} width={0} height={0}>
    <MainFight />
    <QuickSlots skills={[0, 9]} items={[9, 5]} />
    <SkillButton name={slot(0)} size={132} enamel="cinnabar" right={HUB.right - 66} bottom={HUB.bottom - 66}>
      <QuickCell index={0} cellType={SKILL_CELL} />
    </SkillButton>
    {times(8, (i) => (
      <SkillButton name={slot(1 + i)} {...around(i)}>
        <QuickCell index={1 + i} cellType={SKILL_CELL} />
      </SkillButton>
    ))}
    <Medal
      name="btnAttackMonster"
      size={56}
      icon="mainui/activity-boss"
      right={2}
      bottom={162}
      click={on(MainFight, 'onAttackMonster')}
    >
      <Caption text="怪物" y={-37} grip />
    </Medal>
    <Medal
      name="btnAttackPlayer"
      size={56}
      enamel="indigo"
      icon="mainui/menu-friends_normal"
      right={2}
      bottom={38}
      click={on(MainFight, 'onAttackPlayer')}
    >
      <Caption text="玩家" y={-37} grip />
    </Medal>
  </Box>
);

/**
 * Counts down, so slot13 comes first and slot9 last. It holds no QuickSlots itself: these five
 * numbers are the `items={[9, 5]}` of SkillWheel, right after its skills 0 to 8. Change the count
 * or the start in both places.
 */
export const QuickItems = (place: Place) => (
  <VBox gap={6} {...place}>
    {times(5, (i) => (
      <SkillButton name={slot(13 - i)} size={60}>
        <QuickCell index={13 - i} cellType={ITEM_CELL} />
      </SkillButton>
    ))}
  </VBox>
);
