/*
 * Lays out the page driven by WuShengView: a model on a stage between two columns of worn cells,
 * with two skill panels side by side along the bottom. Both panels come from one local component
 * and differ only in node name and title, and each carries its own SaintSkill.
 */
import { SaintSkill, WuShengView } from '#src/character/WuShengView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Badge, Box, color, HBox, Panel, Pic, Rich, Scroll, Stage, Txt, times, whole } from '#theme';
import { PAGE, WornCell } from '../../pieces/character';

/**
 * Vertical distance between worn cells. Cells 0 to 4 go down the left edge and 5 to 9 down the
 * right, so cell 7 sits on the right at 2 * 75 = 150.
 */
const STEP = 75;

const Skill = ({ name, title }: { name: string; title: string }) => (
  <Panel name={name} width={270} height={200}>
    <SaintSkill />
    <Txt name="txtTitle" text={title} as="section" left={12} top={8} />
    <Rich name="txtSuit" as="note" left={12} top={34} />
    <Pic name="icon" size={56} left={12} top={64} />
    <Txt name="txtSkill" as="strong" color={color.notice} left={78} top={64} />
    <Txt name="txtDesc" as="note" left={78} right={10} top={88} align="left" />
  </Panel>
);

export default () => (
  <Box {...whole}>
    <WuShengView />
    <Scroll bar={16}>
      <Box {...PAGE}>
        <Stage left={78} right={78} top={0} height={370}>
          <UserModelComp />
          <Badge name="wjhImg" text="未激活" tone="violet" top={12} />
        </Stage>
        <Box name="equipBox" left={0} right={0} top={5} height={360}>
          {times(10, (i) => (
            <WornCell number={i} top={(i % 5) * STEP} {...(i < 5 ? { left: 0 } : { right: 0 })} />
          ))}
        </Box>
        <HBox bottom={0} gap={12}>
          <Skill name="curNode" title="当前" />
          <Skill name="nextNode" title="下一级" />
        </HBox>
      </Box>
    </Scroll>
  </Box>
);
