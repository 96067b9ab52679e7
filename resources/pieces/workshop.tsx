import { TabRow } from '#src/workshop/TabRow';
import { Box, color, Pic, type Place, RedDot, Row, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';

export const WOOD = 184;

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

/** The same below each other, at the left of a page. */
export const ListMenu = ({ width = 180, ...place }: Place) => (
  <Scroll width={width} gap={6} bar={null} {...place}>
    <List />
    <Box width={width} height={48}>
      <TabRow />
      <Row {...whole} height={undefined} />
      <Txt name="txt" as="tab" />
      <Pic name="selectedFlag" frame="common/row-on" {...whole} active={false}>
        <Txt name="txtOn" as="tab" color={color.main} />
      </Pic>
      <RedDot right={6} top={6} />
    </Box>
  </Scroll>
);

/** The tabs of a window, at its left, with their signs in "icon_left"; `sign` is one of them. Their own component stands inside. */
export const WoodTabs = ({ sign, children, ...place }: Place & { sign?: string }) => (
  <Scroll left={22} top={72} bottom={24} width={WOOD + 4} gap={7} padding={[8, 0]} bar={null} {...place}>
    <List />
    <Box width={WOOD} height={54}>
      {children}
      <Pic frame="common/tab-v" {...whole} />
      <Txt name="txt" as="tab" left={53} />
      <Pic name="selectedFlag" frame="common/tab-v-on" {...whole} active={false}>
        <Txt name="txtOn" as="tab" color={color.main} left={53} />
      </Pic>
      <Pic name="icon_left" frame={sign} size={32} left={13} />
      <RedDot right={4} top={-6} />
    </Box>
  </Scroll>
);
