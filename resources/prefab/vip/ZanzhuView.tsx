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
    {times(3, (rank) => (
      <Panel name={`rank${rank}`} left={rank * (WIDTH + 13)} width={WIDTH} top={0} bottom={0}>
        <SponsorCard />
        <Pic name="img" frame={`vip/vip_img${rank}`} width={140} height={111} top={8} />
        <Txt name="txtName" as="headline" top={116} />
        <Scroll left={24} right={20} top={152} bottom={196} bar={null}>
          <Rich name="list1" width={WIDTH - 44} />
        </Scroll>
        <Section text="赞助奖励" left={20} bottom={164} width={WIDTH - 40} />
        <HBox name="list2" bottom={94} gap={8}>
          <Item name="cell0" />
        </HBox>
        <Txt name="txtCoupon" as="note" color={color.good} bottom={68} />
        <MainButton name="activeBtn" width={190} bottom={16} click={on(SponsorCard, 'onBuy')} />
      </Panel>
    ))}
    <Pic name="bubble" anchorX={0} active={false} />
  </Box>
);
