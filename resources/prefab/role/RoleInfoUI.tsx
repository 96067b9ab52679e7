/*
 * Builds the character page: the worn equipment with its buttons on top and a two-column grid of
 * attributes beneath. Clicks go to handlers on RoleInfoView, which sits on the root box. On a
 * phone the page grows to hold the attributes and the outer Scroll moves it; elsewhere it keeps
 * PAGE.height and the inner Scroll shows its own thin bar.
 */
import { on } from '#engine';
import { ATTRIBUTES } from '#src/character/attributeRows';
import { AttributeRow, RoleInfoView } from '#src/character/RoleInfoView';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Box, color, Panel, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';
import { PAGE, Worn } from '../../pieces/character';

/**
 * Row height of one attribute, used for the row itself and for the page height on a phone, so both
 * change together. With 21 attributes, 11 rows give 374 + 16 + 319 = 709.
 */
const LINE = 29;
/** Above the attributes, and around them. */
const [TOP, EDGES] = [374, 16];
/** On a phone the whole page scrolls, and they are all on it. */
const height = () =>
  PlatformManager.isMobileGame ? TOP + EDGES + LINE * Math.ceil(ATTRIBUTES / 2) : PAGE.height;

export default () => (
  <Box {...whole}>
    <RoleInfoView />
    <Scroll bar={16}>
      <Box {...PAGE} height={height()}>
        <Worn pangu={on(RoleInfoView, 'onPangu')} special={on(RoleInfoView, 'onSpecial')}>
          <SecondButton name="bfxbBtn" text="玄兵" small click={on(RoleInfoView, 'onGift')} />
        </Worn>
        <Panel left={0} right={0} top={TOP} bottom={0}>
          <Scroll
            name="ScrollView"
            left={8}
            right={10}
            top={8}
            bottom={8}
            flow="grid"
            gap={[0, 10]}
            bar={PlatformManager.isMobileGame ? null : 4}
          >
            <List />
            <Box width={256} height={LINE}>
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
