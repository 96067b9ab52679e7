import { on } from '#engine';
import { FashionTips } from '#src/items/tips/FashionTips';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, HBox, Stage } from '#theme';
import { TipButtons, TipName, TipPanel, TipText } from '../../pieces/tips';

export default () => (
  <HBox gap={0}>
    <FashionTips />
    <HBox name="boxContent" gap={8} across="start">
      <TipPanel>
        <TipName />
        <Stage width={316} height={330}>
          <Box name="playerNode" bottom={78}>
            <UserModelComp />
          </Box>
        </Stage>
        <TipText name="txtDesc" />
      </TipPanel>
      <TipButtons names={['btnUse', 'btnDrop', 'btnTakeOut']} click={on(FashionTips, 'onClick')} />
    </HBox>
  </HBox>
);
