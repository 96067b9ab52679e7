/*
 * Draws the plate of the current target beside the player's own: portrait, name, health, buffs and
 * a row of actions. TargetHeadDlg sits on the root at the bottom dialog layer and takes the
 * clicks, with the menu entries passing their PlayerMenu action to onMenu. The owner line with the
 * drops button and the action row overlap under the health bar, so they are meant to take turns.
 * Position, icons and buffs depend on whether this is the mobile game.
 */
import { Button, type Handler, Mask, on } from '#engine';
import { TargetHeadDlg } from '#src/hud/targets/TargetHeadDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { PlayerMenu } from '#src/social/PlayerMenu';
import { UIDressComp } from '#src/world/dress/UIDressComp';
import {
  Avatar,
  Bar,
  Box,
  CloseButton,
  color,
  HBox,
  HudMenu,
  HudPlate,
  legible,
  legibleOnHud,
  Pic,
  Scroll,
  SecondButton,
  Txt,
} from '#theme';
import { DialogLayer } from '#ui';
import { Buffs } from '../../pieces/buffs';

/**
 * Must hold the plate and the action row. The row starts at 74 and has five entries of 60, so it
 * ends at 374 of 392; a sixth would stick out.
 */
const WIDTH = 392;

/**
 * Icon, label and action of the entries, in the order shown. The icon is only the end of a frame
 * name, so "eye" becomes "icons/menu-eye". "as const" keeps each entry a tuple; without it, icon,
 * label and action would share one mixed type. The entry for more is added separately because it
 * calls onMore and has no action.
 */
const menu = [
  ['eye', '查看', PlayerMenu.Player],
  ['team', '组队', PlayerMenu.JoinTeam],
  ['friends', '好友', PlayerMenu.Add],
  ['chat', '私聊', PlayerMenu.Chat],
] as const;

/** On phones there is only room for its name; a finger finds it above and below, too. */
const Entry = ({ icon, text, click }: { icon: string; text: string; click: Handler }) => (
  <HBox width={60} height={56} gap={3}>
    <Button click={click} />
    <Pic frame={`icons/menu-${icon}`} size={19} active={!PlatformManager.isMobileGame} />
    <Txt as="strong" size={legibleOnHud(14)} color={color.section} text={text} />
  </HBox>
);

/** Beside the player's own plate. */
export default () => (
  <Box
    left={PlatformManager.isMobileGame ? 404 : 420}
    top={PlatformManager.isMobileGame ? 5 : 12}
    width={WIDTH}
    height={104}
  >
    <TargetHeadDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <HudPlate left={30} right={0} top={0} height={84} />
    <Avatar name="head" size={72} left={0} top={6} />
    <Box name="portrait" left={-8} top={0} width={84} height={84}>
      <Pic frame="common/disc" color={color.well} size={76} />
      <Box width={58} height={58}>
        <Mask />
        <Box name="figure">
          <UIDressComp />
        </Box>
      </Box>
      <Pic name="rank" frame="mainui/rank-ring" size={84} />
      <Pic name="crest" frame="common/level-plate" size={38} left={-6} bottom={-8}>
        <Pic frame="mainui/activity-boss" size={20} />
      </Pic>
    </Box>
    <Txt name="txtName" as="strong" size={legibleOnHud(16)} outline left={80} top={5} />
    <Bar name="barHp" tone="red" width={232} height={20} left={80} top={32} />
    <Txt name="txtHp" as="count" size={legible(14)} left={180} top={32} />
    <HBox name="monster" left={80} top={54} height={28} gap={6}>
      <Txt name="lbGuiShu" as="note" size={14} text="归属" color={color.muted} />
      <Txt name="txtGuiShu" as="note" size={14} color={color.notice} />
      <SecondButton
        name="btnDrop"
        text="掉落"
        small
        width={64}
        height={26}
        click={on(TargetHeadDlg, 'onDrops')}
      >
        {/* Fingers find more than they see. */}
        <Box left={-12} right={-12} top={-6} bottom={-12}>
          <Button click={on(TargetHeadDlg, 'onDrops')} />
        </Box>
      </SecondButton>
    </HBox>
    <HBox name="listMenu" left={74} top={41} height={56} gap={0}>
      {menu.map(([icon, text, action]) => (
        <Entry icon={icon} text={text} click={on(TargetHeadDlg, 'onMenu', action)} />
      ))}
      <Entry icon="menu" text="更多" click={on(TargetHeadDlg, 'onMore')} />
    </HBox>
    {PlatformManager.isMobileGame ? (
      <Buffs left={80} width={260} top={88} />
    ) : (
      // In small windows the second row of icons comes near.
      <Buffs left={0} width={144} top={98} height={70} columns={4} />
    )}
    <HudMenu name="listDrop" active={false} left={30} top={92} width={340} height={92}>
      <Scroll name="items" left={12} right={12} top={12} bottom={12} sideways gap={8} />
    </HudMenu>
    <CloseButton size={28} />
  </Box>
);
