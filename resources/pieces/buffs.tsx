/*
 * Lays out status icons in a scroll area whose height defaults to 32, one icon high. The List on
 * the scroll node takes the data, and a single BuffIcon serves as the pattern for its entries.
 * Without `columns` the area runs sideways.
 */
import { BuffItemComp } from '#src/skills/BuffItemComp';
import { Box, Pic, type Place, Scroll, Txt, whole } from '#theme';
import { CdMask, List, TIPS_TYPE, TipsComp, type TOUCH_TYPE } from '#ui';

/**
 * The cooldown box starts hidden, and its radial mask is 30 in a cell of 32.
 */
const BuffIcon = ({ touch }: { touch?: TOUCH_TYPE }) => (
  <Box width={32} height={32}>
    <BuffItemComp />
    <TipsComp type={TIPS_TYPE.BUFF_TIPS} touchType={touch} />
    <Pic name="imgIcon" {...whole} />
    <Box name="cdMask" active={false}>
      <CdMask />
      <Pic name="mask" frame="common/white" color="#0A0605" opacity={150} fill="radial" size={30} />
      <Txt name="time_label" as="count" />
    </Box>
  </Box>
);

/** What lasts on somebody, in a row, or in several with `columns`: `this.refs({ listBuff: List })`, then `listBuff.setData(BuffManager.getShownBuffs(id))`. */
export const Buffs = ({ touch, columns, ...place }: Place & { touch?: TOUCH_TYPE; columns?: number }) => (
  <Scroll name="listBuff" height={32} sideways={!columns} columns={columns} bar={null} gap={5} {...place}>
    <List />
    <BuffIcon touch={touch} />
  </Scroll>
);
