/*
 * Lays out the protection page: low life and mana thresholds, the drugs to use automatically, and
 * the idling range. Thresholds and the purchase switch are tied to configuration keys, while the
 * range choice calls ProtectionView.
 */
import { on, ToggleGroup } from '#engine';
import { ProtectionView } from '#src/settings/ProtectionView';
import { UserConfigConst as keys } from '#src/settings/UserConfigConst';
import { CheckBox, color, Grid, HBox, Panel, Rich, Scroll, Section, times, VBox, whole } from '#theme';
import { SettingCheck, SettingNumber } from '../../pieces/settings';

/**
 * Common width that keeps headings, threshold lines and the drug grid aligned.
 */
const WIDTH = 700;

/**
 * Joins two settings in one line: isOn is the switch and below is the number. The switch's text is
 * blank because the number's text describes the line; with 30 in place of %d it reads "低于30%".
 */
const Threshold = ({ isOn, below, text }: { isOn: string; below: string; text: string }) => (
  <SettingNumber setting={below} text={text} textWidth={340} width={WIDTH}>
    <SettingCheck text="" setting={isOn} />
  </SettingNumber>
);

export default () => (
  <Panel {...whole}>
    <ProtectionView />
    <Scroll left={16} right={20} top={12} bottom={8} gap={8} bar={10}>
      <Section text="残血保护（回城石、传送石只在自动战斗时使用）" width={WIDTH} />
      <VBox gap={2}>
        <Threshold isOn={keys.autoUseBack} below={keys.useBackVPT} text="角色生命低于%d%，自动使用回城石" />
        <Threshold
          isOn={keys.autoUseRandomTeleport}
          below={keys.useRandomVPT}
          text="角色生命低于%d%，自动使用随机传送石"
        />
        <Threshold
          isOn={keys.autoUseHpDrug}
          below={keys.useHpDrugVPT}
          text="角色生命低于%d%，自动使用瞬回药"
        />
        <Threshold
          isOn={keys.autoUseMpDrug}
          below={keys.useMpDrugVPT}
          text="角色魔法低于%d%，自动使用瞬回药"
        />
      </VBox>
      <Section text="自动使用的药品" width={WIDTH} />
      <Grid name="drugsNode" columns={3} width={WIDTH} gap={0}>
        {times(4, (i) => (
          <SettingCheck name={`drug${i}`} text="药品名称的长度" fallback={1} />
        ))}
        <SettingCheck text="自动购买药品" setting={keys.autoBuyDrug} />
      </Grid>
      <Section text="挂机范围" width={WIDTH} />
      <HBox gap={40}>
        <ToggleGroup />
        <CheckBox name="scope0" text="定点挂机" click={on(ProtectionView, 'onNear')} />
        <HBox gap={0}>
          <CheckBox name="scope1" click={on(ProtectionView, 'onWholeMap')} />
          <Rich name="allGuajiText" color={color.second} text="全图挂机" />
        </HBox>
      </HBox>
    </Scroll>
  </Panel>
);
