/*
 * Builds two record panels side by side, the player's own and the whole server's, from the same
 * Records layout.
 */
import { FindLine, XunBaoJiLuView } from '#src/activities/draws/XunBaoJiLuView';
import { Box, Panel, Rich, Scroll, Section, whole } from '#theme';
import { List } from '#ui';

/**
 * With left omitted the panel is pinned to the right edge. Just one edge is passed, as the width
 * is fixed at 434.
 */
const Records = ({ title, name, left }: { title: string; name: string; left?: boolean }) => (
  <Panel width={434} top={0} bottom={0} {...(left ? { left: 0 } : { right: 0 })}>
    <Section text={title} left={20} top={14} width={390} />
    <Scroll name={name} left={20} right={26} top={48} bottom={16} columns={1} gap={4} empty="还没有记录">
      <List />
      <Box height={30}>
        <FindLine />
        <Rich name="txt_limit" left={0} />
      </Box>
    </Scroll>
  </Panel>
);

export default () => (
  <Box {...whole}>
    <XunBaoJiLuView />
    <Records left title="我的记录" name="myList" />
    <Records title="全服记录" name="allList" />
  </Box>
);
