/*
 * Builds the title tip: the name, the title itself on a panel and its description below.
 */
import { TitleTips } from '#src/items/tips/TitleTips';
import { Box, HBox, Panel } from '#theme';
import { Title } from '../../pieces/head';
import { TipName, TipPanel, TipText } from '../../pieces/tips';

/**
 * The title is shown at one and a half times its size.
 */
export default () => (
  <HBox gap={0}>
    <TitleTips />
    <TipPanel>
      <TipName />
      <Panel width={316} height={76}>
        <Box height={10}>
          <Title name="titleNode" scale={1.5} />
        </Box>
      </Panel>
      <TipText name="txtDesc" />
    </TipPanel>
  </HBox>
);
