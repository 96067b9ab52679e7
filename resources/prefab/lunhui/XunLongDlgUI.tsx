import { SumRow, XunLongDlg } from '#src/forge/XunLongDlg';
import { Box, color, HBox, Panel, Pic, Rich, Scroll, Section, Txt, times, Window } from '#theme';
import { List, UIEffectComp } from '#ui';
import { WornCell } from '../../pieces/character';

const RIGHT = 300;
const hints = '龙角 龙鳞 龙爪 龙牙 龙筋 龙骨 龙须 龙翼 龙尾 龙珠'.split(' ');
const STEP = 74;

export default () => (
  <Window width={820} height={600} title="驯 龙">
    <XunLongDlg />
    <Panel left={24} right={RIGHT + 36} top={80} bottom={24}>
      <Pic frame="windows/stage-light" size={280} y={10} />
      <Box name="glow" y={10}>
        <UIEffectComp />
      </Box>
      <Box name="equipBox" y={10}>
        {times(9, (i) => (
          <WornCell
            number={i}
            hint={hints[i]}
            x={i < 8 ? (i % 2 ? 164 : -164) : 0}
            y={i < 8 ? (1.5 - Math.floor(i / 2)) * STEP : -1.5 * STEP}
          />
        ))}
        <WornCell number={9} hint={hints[9]} y={20} />
      </Box>
      <HBox top={16} gap={10}>
        <Txt name="txtName" as="headline" />
        <Txt name="txtLevel" as="strong" color={color.notice} />
      </HBox>
    </Panel>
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
        <Box height={30}>
          <SumRow />
          <Txt name="txtName" left={4} color={color.second} />
          <Txt name="txtValue" as="strong" right={8} />
        </Box>
      </Scroll>
      <Section text="套装效果" left={14} bottom={104} width={RIGHT - 28} />
      <Rich name="txtEffect" as="note" left={18} bottom={48} width={RIGHT - 36} align="left" />
    </Panel>
  </Window>
);
