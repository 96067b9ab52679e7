/*
 * Lays out the dragon-taming window. Ten worn cells flank the dragon effect on the stage, and the
 * panel beside it lists the summed attributes above the set effect. The name txtName occurs twice,
 * in the headline and in the row of sums, so the name alone does not tell them apart.
 */
import { SumRow, XunLongDlg } from '#src/forge/XunLongDlg';
import { Box, color, Divider, HBox, Panel, Rich, Scroll, Section, Stage, Txt, times, Window } from '#theme';
import { List, UIEffectComp } from '#ui';
import { WornCell } from '../../pieces/character';

/**
 * The stage ends at RIGHT + 36: the panel's own margin of 24 and a gap of 12.
 */
const RIGHT = 300;
/**
 * The position in this string is the cell number, so a word added or dropped shifts every later
 * hint.
 */
const hints = '龙角 龙鳞 龙爪 龙牙 龙筋 龙骨 龙须 龙翼 龙尾 龙珠'.split(' ');
/**
 * Height from row to row: cell 0 stands on the left at y = 2 * 74 = 148, cell 9 on the right at
 * -148.
 */
const STEP = 74;

export default () => (
  <Window width={820} height={600} title="驯 龙">
    <XunLongDlg />
    <Stage
      left={24}
      right={RIGHT + 36}
      top={80}
      bottom={24}
      figures={
        <Box name="dragon" bottom={78}>
          <UIEffectComp />
        </Box>
      }
    >
      <Box name="equipBox">
        {times(10, (i) => (
          <WornCell number={i} hint={hints[i]} x={i % 2 ? 186 : -186} y={(2 - Math.floor(i / 2)) * STEP} />
        ))}
      </Box>
      <HBox top={16} gap={10}>
        <Txt name="txtName" as="headline" />
        <Txt name="txtLevel" as="strong" color={color.notice} />
      </HBox>
    </Stage>
    <Panel right={24} top={80} bottom={24} width={RIGHT}>
      <Section text="驯龙属性" left={14} top={12} width={RIGHT - 28} />
      <Scroll
        name="sums"
        left={14}
        right={14}
        top={42}
        bottom={140}
        columns={1}
        bar={null}
        empty="尚未穿戴驯龙装备"
      >
        <List />
        <Box height={38}>
          <SumRow />
          <Divider left={0} right={0} bottom={0} />
          <Txt name="txtName" left={4} color={color.second} />
          <Txt name="txtValue" as="strong" right={8} />
        </Box>
      </Scroll>
      <Section text="套装效果" left={14} bottom={84} width={RIGHT - 28} />
      <Scroll left={18} right={14} height={64} bottom={12} bar={null}>
        <Rich name="txtEffect" as="note" width={RIGHT - 36} align="left" />
      </Scroll>
    </Panel>
  </Window>
);
