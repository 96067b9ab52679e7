/** Switches and windows beside the map, for players with a mouse. */
import { on, Toggle } from '#engine';
import { MainRightTopUI } from '#src/hud/MainRightTopUI';
import { Box, color, HBox, HudMenu, Pic, PicButton, type Place, Txt } from '#theme';
import { TipsComp } from '#ui';

/**
 * Each row holds the node's name, the window that `onWindow` receives, the end of the frame's name
 * after "mainui/menu-", and the tip. Buttons stand in this order. `as const` keeps the rows as
 * tuples, so that taking them apart in Shields gives four exact strings.
 */
const windows = [
  ['friend_btn', 'FriendDlg', 'friends_normal', '好友'],
  ['team_btn', 'TeamDlg', 'team', '组队'],
  ['rank_btn', 'RankDlg', 'ranking_normal', '排行'],
  ['mail_btn', 'MailDlg', 'mail_normal', '邮件'],
  ['setting_btn', 'SettingsDlg', 'settings_normal', '设置'],
] as const;

/**
 * Not the theme's `Item`, which other pieces use for things. The handler gets no argument here, so
 * rows differ only by name and text. The tick has the same size and left as the empty box, to
 * cover it exactly; the label starts 8 after them.
 */
const Item = ({ name, text }: { name: string; text: string }) => (
  <Box name={name} width={150} height={28}>
    <Toggle check={on(MainRightTopUI, 'onShieldItem')} />
    <Pic frame="common/check" size={20} left={0} />
    <Pic name="Checkmark" frame="common/check-on" size={20} left={0} />
    <Txt name="label" as="note" text={text} left={28} />
  </Box>
);

/** A small icon that is crossed out while its switch is on. */
const Off = ({
  name,
  icon,
  tip,
  check,
}: {
  name: string;
  /**
   * Only the end of the name: "sound" becomes "mainui/menu-sound".
   */
  icon: string;
  tip: string;
  /**
   * Names a method of MainRightTopUI. A further switch needs its method added to this union too.
   */
  check: 'onShield' | 'onMusic';
}) => (
  <Box name={name} width={26} height={26}>
    <Toggle check={on(MainRightTopUI, check)} />
    <TipsComp defaultText={tip} />
    <Pic frame={`mainui/menu-${icon}`} size={24} />
    <Pic name="Checkmark" frame="common/white" color={color.bad} width={28} height={3} angle={45} />
  </Box>
);

/**
 * Six buttons of 24, two switches of 26 and seven gaps of 2 make 210; with 6 free at each side
 * that is the width of 222, so another button needs 26 more. The menu stands outside the HBox and
 * takes no place in the row. It starts hidden, at 28, just where the backing ends, which reaches 2
 * below the row of 26. "shieldLayoutNode" has no children here; only the switch for everything is
 * written out.
 */
export const Shields = (place: Place) => (
  <Box name="MainRightTopUI" width={222} height={26} {...place}>
    <MainRightTopUI />
    <HBox right={6} height={26} gap={2}>
      <Pic frame="common/hud" left={-6} right={-6} top={-2} bottom={-2} />
      {windows.map(([name, window, icon, tip]) => (
        <PicButton
          name={name}
          frame={`mainui/menu-${icon}`}
          size={24}
          click={on(MainRightTopUI, 'onWindow', window)}
        >
          <TipsComp defaultText={tip} />
        </PicButton>
      ))}
      <PicButton
        name="refresh_btn"
        frame="mainui/menu-refresh"
        size={24}
        click={on(MainRightTopUI, 'onRefresh')}
      >
        <TipsComp defaultText="刷新游戏" />
      </PicButton>
      <Off name="btnMusic" icon="sound" tip="声音" check="onMusic" />
      <Off name="btnShield" icon="eye" tip="屏蔽" check="onShield" />
    </HBox>
    <HudMenu name="shieldBoxNode" active={false} right={0} top={28} flow="column" gap={0} padding={[10, 14]}>
      <Item name="topShieldItem" text="全部屏蔽" />
      <Box name="shieldLayoutNode" flow="column" gap={0} />
    </HudMenu>
  </Box>
);
