/*
 * Lays out the body training window: a figure in the middle with ten places around it, five on
 * each side, inside the shared LadderPage. A press on a place or on the upgrade button goes to
 * YiJinFaSuiView, which is handed to the page, while the window itself carries a plain BaseDialog.
 */
import { Button, on } from '#engine';
import { YiJinFaSuiView } from '#src/growth/body/YiJinFaSuiView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Body, Box, MoneyCost, Pic, RedDot, size, Txt, Window, whole } from '#theme';
import { BaseDialog } from '#ui';
import { LadderPage } from '../../pieces/growth';

/** What is seen of a body, then what is within it. */
const PLACES = ['皮', '肉', '筋', '骨', '脉', '精', '气', '血', '髓', '神'];
/**
 * Side of a medal. Its ring is 58 + 14 = 72, which still fits the vertical step of 80 between
 * places.
 */
const SIZE = 58;

/**
 * The box has no name, so ring, level and dot carry the index to be told apart. The handler counts
 * from 1: the place at index 0 sends 1.
 */
const Place = ({ sign, i }: { sign: string; i: number }) => {
  // Splits the list in halves, for side and colour alike. Index 7 stands on the right at 168 - 80
  // * 2 = 8; an eleventh entry would land on top of index 5.
  const isInner = i >= 5;
  return (
    <Box width={SIZE} height={SIZE} x={isInner ? 196 : -196} y={168 - 80 * (i % 5)}>
      <Button click={on(YiJinFaSuiView, 'onPlace', i + 1)} />
      <Pic frame={`common/medal-${isInner ? 'cinnabar' : 'jade'}`} {...whole} />
      <Pic name={`ring${i}`} frame="common/portrait-ring" size={SIZE + 14} />
      <Txt as="headline" text={sign} />
      <Txt name={`txtLv${i}`} as="count" size={15} y={-SIZE / 2 - 6} />
      <RedDot name={`dot${i}`} right={-2} top={-2} />
    </Box>
  );
};

export default () => (
  <Window title="易筋伐髓" {...size.growth}>
    <BaseDialog />
    <Body footer={false}>
      <LadderPage
        view={<YiJinFaSuiView />}
        title="锻体属性"
        action="升级"
        rise={on(YiJinFaSuiView, 'onRise')}
        note={<Txt name="txtRate" as="strong" left={14} bottom={14} />}
        price={<MoneyCost name="price" />}
      >
        <UserModelComp />
        {PLACES.map((sign, i) => (
          <Place sign={sign} i={i} />
        ))}
      </LadderPage>
    </Body>
  </Window>
);
