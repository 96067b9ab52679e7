import { Button, on } from '#engine';
import { AttributeStep } from '#src/growth/AttributeStep';
import { ZhuanShengView } from '#src/growth/ZhuanShengView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import {
  Box,
  Footer,
  HBox,
  ItemCost,
  MainButton,
  NowNext,
  Panel,
  Rich,
  Scroll,
  Section,
  Stage,
  Stars,
  Txt,
  times,
  whole,
} from '#theme';
import { List, UIEffectComp } from '#ui';

const RIGHT = 340;

export default () => (
  <Box {...whole}>
    <ZhuanShengView />
    <Stage left={0} right={RIGHT + 12} top={0} bottom={62}>
      <UserModelComp />
      <Txt name="txtLevel" as="title" top={14} />
      <Stars name="stars" count={9} bottom={14} />
      <Box name="effect" y={-20}>
        <UIEffectComp />
      </Box>
    </Stage>
    <Panel right={0} top={0} bottom={62} width={RIGHT}>
      <Section text="转生属性" left={14} top={12} width={RIGHT - 28} />
      <Scroll name="attributes" left={8} right={8} top={46} bottom={54}>
        <List />
        <NowNext width={RIGHT - 16}>
          <AttributeStep />
        </NowNext>
      </Scroll>
      <Box name="privilege" left={0} right={0} bottom={0} height={50}>
        <Button click={on(ZhuanShengView, 'onPrivilege')} />
        <Rich name="txtPrivilege" as="note" />
      </Box>
    </Panel>
    <Footer name="step" left={0} right={0} bottom={0}>
      <HBox left={0} gap={20}>
        {times(3, (i) => (
          <ItemCost name={`cost${i}`} />
        ))}
      </HBox>
      <MainButton name="btnRise" text="转生" click={on(ZhuanShengView, 'onRise')} />
    </Footer>
    <Txt name="imgMax" as="headline" text="已达最高转生" bottom={8} />
  </Box>
);
