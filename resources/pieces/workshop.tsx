import { TabRow } from '#src/workshop/TabRow';
import { Box, color, Pic, type Place, RedDot, Row, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';

/** Tabs side by side, as many as a table has: rows of a `List` with `title` and `lit`. */
export const ListTabs = ({ tabWidth = 120, ...place }: Place & { tabWidth?: number }) => (
  <Scroll sideways height={46} gap={4} bar={null} {...place}>
    <List />
    <Box width={tabWidth} height={46}>
      <TabRow />
      <Pic frame="common/tab-h" left={0} right={0} bottom={0} height={40} />
      <Txt name="txt" as="tab" y={-3} />
      <Pic
        name="selectedFlag"
        frame="common/tab-h-on"
        left={0}
        right={0}
        bottom={0}
        height={40}
        active={false}
      >
        <Txt name="txtOn" as="tab" color={color.main} />
      </Pic>
      <RedDot right={0} top={0} />
    </Box>
  </Scroll>
);

/** The same below each other, at the left of a page; as the tabs of a window they are of `wood`. */
export const ListMenu = ({ width = 180, wood, ...place }: Place & { wood?: boolean }) => (
  <Scroll width={width} gap={6} bar={null} {...place}>
    <List />
    <Box width={width} height={wood ? 54 : 48}>
      <TabRow />
      {wood ? <Pic frame="common/tab-v" {...whole} /> : <Row {...whole} height={undefined} />}
      <Txt name="txt" as="tab" left={wood ? 17 : undefined} />
      <Pic name="selectedFlag" frame={wood ? 'common/tab-v-on' : 'common/row-on'} {...whole} active={false}>
        <Txt name="txtOn" as="tab" color={color.main} left={wood ? 17 : undefined} />
      </Pic>
      <RedDot right={6} top={6} />
    </Box>
  </Scroll>
);
