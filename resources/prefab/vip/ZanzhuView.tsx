import { on } from '#engine';
import { SponsorCard, ZanzhuView } from '#src/commerce/ZanzhuView';
import {
  Box,
  color,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Rich,
  Scroll,
  Section,
  Txt,
  times,
  whole,
} from '#theme';

const WIDTH = 284;

export default () => (
  <Box {...whole}>
    <ZanzhuView />
    <HBox {...whole} gap={13}>
      {times(3, (rank) => (
        <Panel name={`rank${rank}`} width={WIDTH} height={636}>
          <SponsorCard />
          <Pic name="img" frame={`vip/vip_img${rank}`} width={172} height={137} top={16} />
          <Txt name="txtName" as="headline" top={154} />
          <Scroll left={24} right={20} top={200} bottom={220} bar={null}>
            <Rich name="list1" width={WIDTH - 44} />
          </Scroll>
          <Section text="赞助奖励" left={20} bottom={186} width={WIDTH - 40} />
          <HBox name="list2" bottom={112} gap={8}>
            <Item name="cell0" />
          </HBox>
          <Txt name="txtCoupon" as="note" color={color.good} bottom={76} />
          <MainButton name="activeBtn" width={190} bottom={20} click={on(SponsorCard, 'onBuy')} />
        </Panel>
      ))}
    </HBox>
    <Pic name="bubble" anchorX={0} active={false} />
  </Box>
);
