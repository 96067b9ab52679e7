/*
 * Lays out the combat page of the settings: movement and hiding switches, automatic soul taking,
 * and the skills released while idling. The switches are tied to configuration keys and need no
 * handler here, whereas a skill row reports its checkbox to AutoSkillRow.
 */
import { on } from '#engine';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { AutoSkillRow, CombatView, whyNoSouls } from '#src/skills/CombatView';
import { CheckBox, color, Grid, HBox, Panel, Row, Scroll, Section, Select, Txt, VBox, whole } from '#theme';
import { List } from '#ui';
import { SettingCheck } from '../../pieces/settings';
import { SkillIcon } from '../../pieces/skills';

/**
 * Shared by the headings and the grid so that their right edges line up.
 */
const WIDTH = 700;

/**
 * The skill heading and list sit at fixed tops of 304 and 336 and don't follow the block above.
 * Twelve switches in three columns make four rows; a thirteenth would open a fifth and push the
 * soul-taking line towards the skill heading. whyNoSouls is passed uncalled, as the refusal for
 * that one switch.
 */
export default () => (
  <Panel {...whole}>
    <CombatView />
    <VBox left={16} top={12} gap={6}>
      <Section text="移动与屏蔽" width={WIDTH} />
      <Grid name="combatSetNode" columns={3} width={WIDTH} gap={0}>
        <SettingCheck text="自动走位" setting={keys.autoMove} />
        <SettingCheck text="屏蔽称号" setting={keys.shieldTitle} />
        <SettingCheck text="屏蔽封号" setting={keys.shieldFenghao} />
        <SettingCheck text="屏蔽魂环" setting={keys.shieldHunhuan} />
        <SettingCheck text="屏蔽翅膀" setting={keys.shieldWing} />
        <SettingCheck text="屏蔽拾取宠物" setting={keys.blockPickPet} />
        <SettingCheck text="屏蔽玩家" setting={keys.blockPlayer} />
        <SettingCheck text="屏蔽己方玩家" setting={keys.blockPKFriend} />
        <SettingCheck text="屏蔽特效" setting={keys.blockSkillEffect} />
        <SettingCheck text="屏蔽首领" setting={keys.blockBoss} />
        <SettingCheck text="屏蔽稀有首领" setting={keys.blockRareBoss} />
        <SettingCheck text="自动屏蔽" setting={keys.autoBlocking} />
      </Grid>
      <Section text="自动摄魂" width={WIDTH} />
      <HBox gap={24}>
        <SettingCheck text="自动摄取妖魂" setting={keys.autoSheHun} refusal={whyNoSouls} />
        <Txt text="妖怪等级" color={color.second} />
        <Select name="soulLevel" />
      </HBox>
    </VBox>
    <Section text="挂机时自动释放" width={WIDTH} left={16} top={304} />
    <Scroll
      name="skillList"
      left={16}
      right={22}
      top={336}
      bottom={10}
      columns={3}
      gap={8}
      empty="还没有可以释放的技能"
    >
      <List />
      <Row height={60}>
        <AutoSkillRow />
        <SkillIcon size={46} left={8} />
        <Txt name="label" left={64} color={color.second} />
        <CheckBox name="toggle" right={4} check={on(AutoSkillRow, 'onCheck')} />
      </Row>
    </Scroll>
  </Panel>
);
