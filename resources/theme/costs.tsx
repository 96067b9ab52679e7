/** What a step costs, `cost.init(id, need)` and `price.init(need, type)`, and skills to press. */
import { Button, type Handler, on } from '#engine';
import { CdMask } from '#src/ui/CdMask';
import { ItemConsume } from '#src/ui/ItemConsume';
import { MoneyConsume } from '#src/ui/MoneyConsume';
import { TipsComp } from '#src/ui/tips/TipsComp';
import { UIEffectComp } from '#src/ui/UIEffectComp';
import type { Enamel } from '../images/svg';
import { Box, HBox, type Place, whole } from './box';
import { type Money, money } from './cells';
import { color } from './palette';
import { framed, Pic, PicButton } from './picture';
import { legible, Rich, Txt } from './text';

interface CostProps extends Place {
  /** What stands before it, in "txt_xhlabel". */
  label?: string;
  have?: number;
  need?: number;
}

const owned = (have: number, need: number) =>
  `<color=${have >= need ? color.good : color.bad}>${have}</color> / ${need}`;

/** An item that something costs: picture "img_icon" with its tooltip, owned and needed in "item_num", "btnAdd" to get more. */
export const ItemCost = ({
  label = '',
  icon,
  have = 0,
  need = 0,
  add,
  children,
  ...place
}: CostProps & { icon?: string; add?: Handler }) => (
  <HBox gap={6} height={44} {...place}>
    <ItemConsume />
    {children}
    <Txt name="txt_xhlabel" text={label} color={color.second} />
    <Pic name="img_icon" frame={framed('items/', icon)} size={36}>
      <TipsComp />
    </Pic>
    <Rich name="item_num" as="strong" size={17} text={owned(have, need)} />
    <PicButton
      name="btnAdd"
      frame="common/plus"
      size={32}
      active={false}
      click={add ?? on(ItemConsume, 'onShowHelpDlg')}
    />
  </HBox>
);

/** The same for money: "img_icon" in "icon_btn", which tells of the purse, and "item_num". */
export const MoneyCost = ({
  label = '',
  kind = 'yuanbao',
  have = 0,
  need = 0,
  children,
  ...place
}: CostProps & { kind?: Money }) => (
  <HBox gap={6} height={44} {...place}>
    <MoneyConsume />
    {children}
    <Txt name="txt_xhlabel" text={label} color={color.second} />
    <Box name="icon_btn" width={36} height={44}>
      <TipsComp />
      <Pic name="img_icon" frame={money[kind]} size={30} />
    </Box>
    <Rich name="item_num" as="strong" size={17} text={owned(have, need)} />
  </HBox>
);

/** Covers a skill or an item while it cools down, and counts the seconds: `refs({ cdMask: CdMask })`. */
export const Cooling = ({ name = 'cdMask', size = 52, text = 22, round = false }) => (
  <Box name={name} active={false}>
    <CdMask />
    <Pic
      name="mask"
      frame={round ? 'common/disc' : 'common/white'}
      color={color.shade}
      opacity={184}
      fill="radial"
      size={size}
    />
    <Txt name="time_label" as="strong" size={text} outline />
  </Box>
);

/** A round skill or item for fingers: "cellBg", "icon", "add" on an empty one, "cdMask" over it, "txt_num", "sh_effect". */
export const SkillButton = ({
  size = 82,
  enamel = 'lacquer',
  icon,
  count = '',
  children,
  ...place
}: Place & { size?: number; enamel?: Enamel; icon?: string; count?: string | number }) => {
  const inner = Math.round(size * 0.86);
  return (
    <Box width={size} height={size} {...place}>
      <Button />
      <TipsComp />
      <Pic
        name="cellBg"
        frame={size > 100 ? 'common/medal-attack' : `common/medal-${enamel}-big`}
        {...whole}
      />
      <Pic name="add" frame="common/plus-sign" active={false} size={Math.round(size * 0.4)} />
      <Pic name="icon" frame={framed('icons/skill-', icon)} size={Math.round(size * 0.64)} />
      <Cooling round size={inner} text={26} />
      <Txt name="txt_num" as="count" size={legible(14)} text={count} right={8} bottom={6} />
      <Box name="sh_effect">
        <UIEffectComp />
      </Box>
      {children}
    </Box>
  );
};
