import { on } from '#engine';
import { AttributeRow, RoleInfoView } from '#src/character/RoleInfoView';
import { Box, color, Panel, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';
import { PAGE, Worn } from '../../pieces/character';

export default () => (
  <Box {...whole}>
    <RoleInfoView />
    <Scroll bar={16}>
      <Box {...PAGE}>
        <Worn pangu={on(RoleInfoView, 'onPangu')} special={on(RoleInfoView, 'onSpecial')}>
          <SecondButton name="bfxbBtn" text="八福" small click={on(RoleInfoView, 'onGift')} />
        </Worn>
        <Panel left={0} right={0} top={374} bottom={0}>
          <Scroll name="ScrollView" left={8} right={10} top={8} bottom={8} flow="grid" gap={[0, 10]} bar={4}>
            <List />
            <Box width={256} height={29}>
              <AttributeRow />
              <Txt name="txtName" color={color.second} left={6} />
              <Txt name="txtValue" as="strong" right={8} />
            </Box>
          </Scroll>
        </Panel>
      </Box>
    </Scroll>
  </Box>
);
