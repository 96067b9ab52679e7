/*
 * Fills the shared ladder page for ranks: the model with the current and next emblem above it, a
 * level requirement as the note and money as the price.
 */
import { on } from '#engine';
import { FengHaoView } from '#src/growth/spirit/FengHaoView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, color, Field, MoneyCost, Pic, SecondButton, Txt } from '#theme';
import { UIEffectComp } from '#ui';
import { LadderPage } from '../../pieces/growth';

/**
 * Index 0 stands at -100 and 1 at 100, either side of the chevron. The index also ends the node
 * names, as in emblem0 and txtRank0.
 */
const Emblem = ({ i }: { i: number }) => (
  <Box x={i ? 100 : -100} top={4} width={140} height={76}>
    <Box name={`emblem${i}`} y={10}>
      <UIEffectComp />
    </Box>
    <Txt name={`txtRank${i}`} as="strong" size={18} bottom={0} />
  </Box>
);

export default () => (
  <LadderPage
    view={<FengHaoView />}
    title="封号属性"
    action="升级"
    rise={on(FengHaoView, 'onRise')}
    note={
      <Box name="condition" left={14} right={14} bottom={10} height={46}>
        <Field label="需要等级" value="txtNeedLv" left={0} />
        <SecondButton text="获取更多" small right={0} click={on(FengHaoView, 'onMore')} />
      </Box>
    }
    noteHeight={56}
    price={<MoneyCost name="price" />}
  >
    <UserModelComp />
    <Emblem i={0} />
    <Pic frame="common/chevron" color={color.gilt} size={26} top={22} />
    <Emblem i={1} />
  </LadderPage>
);
