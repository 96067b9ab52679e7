/*
 * Fills the shared ladder page for `XiuLianView`: the model, the level, and a row of five orbs,
 * each with a grey medal, a coloured fill, a glow and its sign. The note holds the checkbox for
 * the automatic setting, which takes its refusal from `XiuLianManager`. One table gives each orb
 * its sign, colour and effect.
 */
import { on } from '#engine';
import { AUTOMATIC, XiuLianManager } from '#src/growth/body/XiuLianManager';
import { XiuLianView } from '#src/growth/body/XiuLianView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, type Enamel, Figure, HBox, Pic, Rich, SecondButton, Txt, whole } from '#theme';
import { UIEffectComp } from '#ui';
import { LadderPage } from '../../pieces/growth';
import { SettingCheck } from '../../pieces/settings';

/** The five elements. */
const ORBS: readonly (readonly [sign: string, enamel: Enamel, effectId: number])[] = [
  ['金', 'amber', 500086],
  ['木', 'jade', 500087],
  ['水', 'indigo', 500091],
  ['火', 'cinnabar', 500085],
  ['土', 'plum', 500088],
];
/**
 * Side of an orb; the spacing and the ring, 12 wider, are derived from it.
 */
const SIZE = 58;

/**
 * Orbs stand 58 + 14 = 72 apart around the middle one: x is -144, -72, 0, 72 and 144. Names count
 * from 1, so the first orb has `fill1` and `glow1`; reordering ORBS changes which number belongs
 * to which element. The ring has no x of its own and starts over the third orb.
 */
export default () => (
  <LadderPage
    view={<XiuLianView />}
    title="修炼属性"
    action="聚 灵"
    rise={on(XiuLianView, 'onRise')}
    note={
      <SettingCheck
        name="auto"
        text="自动聚灵"
        setting={AUTOMATIC}
        refusal={XiuLianManager.refusal}
        saves
        left={14}
        bottom={8}
      />
    }
    price={<Rich name="txtSpirit" as="strong" />}
  >
    <UserModelComp />
    <HBox left={20} top={12} height={46} gap={10}>
      <Pic name="imgName" />
      <Figure name="txtLevel" font="numeral" size={30} />
    </HBox>
    <Box top={62} height={SIZE}>
      {ORBS.map(([sign, enamel, effectId], i) => (
        <Box width={SIZE} height={SIZE} x={(i - 2) * (SIZE + 14)}>
          <Pic frame="common/medal-lacquer" {...whole} />
          <Pic name={`fill${i + 1}`} frame={`common/medal-${enamel}`} fill="vertical" {...whole} />
          <Box name={`glow${i + 1}`}>
            <UIEffectComp effectId={effectId} />
          </Box>
          <Txt as="headline" text={sign} />
        </Box>
      ))}
      <Pic name="frame" frame="common/portrait-ring" size={SIZE + 12} />
    </Box>
    <Txt name="txtHint" as="note" bottom={12} />
    <SecondButton text="规则" small right={14} top={12} click={on(XiuLianView, 'onHelp')} />
  </LadderPage>
);
