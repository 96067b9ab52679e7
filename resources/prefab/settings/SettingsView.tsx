/*
 * Lays out the general settings page: a scrolling panel of switches, a fixed panel for scene zoom
 * and volume, and a footer of buttons. Switches and sliders are tied to configuration keys, so
 * changing one needs no handler in this layout. The footer buttons instead call separate methods
 * of SettingsView.
 */
import { on } from '#engine';
import { AUTO_EXP, SettingsView, whyNoAutoExp } from '#src/settings/SettingsView';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { Box, Divider, Footer, Grid, Panel, Scroll, SecondButton, whole } from '#theme';
import { SettingCheck, SettingNumber, SettingSwitch } from '../../pieces/settings';

/**
 * Used by both grids and the divider, which keeps their edges in line inside the scroll.
 */
const WIDTH = 700;

/**
 * The two panels are stacked by hand: the lower one starts at 56 and is 148 high, so it ends at
 * 204, and the upper one stops at 210, leaving 6. Slider lines are 46 apart, at 6, 52 and 98, and
 * each switch sits 2 lower than its slider. Music and sound keep volume and on/off under separate
 * keys, so a volume setting can stay as it was while the switch is off. Zoom alone passes a most
 * of 50. Automatic experience use carries whyNoAutoExp as its refusal.
 */
export default () => (
  <Box {...whole}>
    <SettingsView />
    <Panel left={0} right={0} top={0} bottom={210}>
      <Scroll left={16} right={20} top={6} bottom={6} gap={2} bar={10}>
        <Grid columns={2} width={WIDTH} gap={0}>
          <SettingCheck text="显示人名" setting={keys.showName} />
          <SettingCheck text="显示血条" setting={keys.showHpBar} />
          <SettingCheck text="显示内功条" setting={keys.showMpBar} />
          <SettingCheck text="显示数字" setting={keys.showHpNum} />
          <SettingCheck text="怪物简装" setting={keys.monsterSimple} />
          <SettingCheck text="显示震屏" setting={keys.showShake} />
          <SettingCheck text="残血提示" setting={keys.nearDeathWarning} />
          <SettingCheck text="个人归属拾取" setting={keys.pickupOwn} />
          <SettingCheck text={AUTO_EXP} setting={keys.autoUseExp} refusal={whyNoAutoExp} />
          <SettingCheck text="自动组队" setting={keys.autoJoinTeam} />
          <SettingCheck text="拒绝添加好友" setting={keys.refuseFriend} />
          <SettingCheck text="拒绝帮会邀请" setting={keys.refuseGuild} />
          <SettingCheck text="协助用完不再提醒" setting={keys.assistNoCount} />
          <SettingCheck text="人物不拾取（仅拾宠出战时生效）" setting={keys.isSelfPickup} />
        </Grid>
        <Divider width={WIDTH} />
        <Grid columns={2} width={WIDTH} gap={0}>
          <SettingCheck text="优先红包回收" setting={keys.prioritizeRecyclingHB} />
          <SettingCheck text="屏蔽拾取动画" setting={keys.blockPickAni} />
        </Grid>
      </Scroll>
    </Panel>
    <Panel left={0} right={0} bottom={56} height={148}>
      <SettingNumber
        name="sceneZoomSlider"
        setting={keys.sceneZoom}
        most={50}
        text="场景放大%d%"
        textWidth={150}
        width={620}
        left={16}
        top={6}
      />
      <SettingNumber
        name="bgMusicSlider"
        setting={keys.musicVol}
        text="背景音量%d%"
        textWidth={150}
        width={620}
        left={16}
        top={52}
      />
      <SettingSwitch setting={keys.musicOpen} fallback={1} right={16} top={54} />
      <SettingNumber
        name="soundSlider"
        setting={keys.soundVol}
        text="特效音量%d%"
        textWidth={150}
        width={620}
        left={16}
        top={98}
      />
      <SettingSwitch setting={keys.soundOpen} fallback={1} right={16} top={100} />
    </Panel>
    <Footer left={0} right={0} bottom={0}>
      <SecondButton name="zhixie" text="致谢" click={on(SettingsView, 'onCredits')} />
      <SecondButton name="changerole" text="更换角色" click={on(SettingsView, 'onChangeRole')} />
      <SecondButton name="yaoqing" text="我的邀请码" click={on(SettingsView, 'onInvitation')} />
      <SecondButton name="lipin" text="礼包码" click={on(SettingsView, 'onGift')} />
    </Footer>
  </Box>
);
