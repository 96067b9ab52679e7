import { ItemCellMingGe } from '#src/fates/ItemCellMingGe';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Box, color, Pic, type Place, Txt, whole } from '#theme';
import { AUTO_EVENT_TYPE, TIPS_TYPE, TipsComp } from '#ui';

/**
 * A fate star: `refs({ cell: ItemCellMingGe })`, then `cell.init({ itemInfo })` or `cell.init({ id })`. One that `acts` answers
 * a press with what can be done; for fingers that stands on its tooltip, which then does not come by itself.
 */
export const FateCell = ({
  size = 64,
  ground = true,
  acts,
  children,
  ...place
}: Place & { size?: number; ground?: boolean; acts?: boolean }) => (
  <Box width={size} height={size} {...place}>
    <ItemCellMingGe />
    <TipsComp
      type={TIPS_TYPE.LIEMING_TIPS}
      autoReg={acts && PlatformManager.isMobileGame ? AUTO_EVENT_TYPE.NO_AUTO : AUTO_EVENT_TYPE.AUTO}
    />
    <Pic name="bg" frame="common/cell" active={ground} {...whole} />
    <Pic name="orb" frame="fates/orb" active={false} size={Math.round(size * 0.86)} />
    <Pic name="icon" active={false} size={Math.round(size * 0.56)} />
    <Txt
      name="txtLevel"
      as="count"
      color={color.notice}
      {...(ground ? { left: 4, top: 2 } : { bottom: -5 })}
    />
    <Pic name="lock" frame="common/bound" left={3} bottom={3} active={false} />
    <Pic name="better" frame="common/pub_isbetter" right={3} bottom={3} active={false} />
    {children}
  </Box>
);
