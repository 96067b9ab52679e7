/*
 * Builds a store page: a ten-column grid of cells in the upper panel, and under it a grade pager,
 * a capacity field and buttons to tidy, recycle and move things to the bag. The buttons call
 * XunBaoCangKuView, which sits on the root box.
 */
import { Button, on } from '#engine';
import { XunBaoCangKuView } from '#src/activities/draws/XunBaoCangKuView';
import {
  Box,
  color,
  Field,
  HBox,
  Item,
  MainButton,
  Panel,
  Pic,
  Scroll,
  SecondButton,
  Select,
  Txt,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * Makes either pager arrow. With back set, a press calls onPrevious and the chevron is turned by
 * 180 degrees; left out, back is undefined and counts as false, so onNext and angle 0 are used.
 */
const Turn = ({ name, back }: { name: string; back?: boolean }) => (
  <Box name={name} width={56} height={47}>
    <Button
      normal="common/button-2"
      hover="common/button-2-hover"
      pressed="common/button-2-pressed"
      click={on(XunBaoCangKuView, back ? 'onPrevious' : 'onNext')}
    />
    <Pic name="Background" width={40} height={36} />
    <Pic frame="common/chevron" angle={back ? 180 : 0} color={color.button} />
  </Box>
);

/**
 * The cell picture is active and the item is not, so a place without an item still shows its
 * frame. The panel ends 118 from the bottom to leave room for the control rows at 64 and 10.
 */
export default () => (
  <Box {...whole}>
    <XunBaoCangKuView />
    <Panel left={0} right={0} top={0} bottom={118}>
      <Scroll
        name="listcangku"
        left={14}
        right={20}
        top={10}
        bottom={10}
        columns={10}
        padding={[6, 0]}
        bar={14}
      >
        <List />
        <Box height={84}>
          <Pic frame="common/cell" size={66} />
          <Item name="ItemCell" size={66} active={false} />
        </Box>
      </Scroll>
    </Panel>
    <HBox left={6} bottom={64} gap={6}>
      <Turn name="btn_gradeup" back />
      <Txt name="txt_grade1" as="strong" width={56} align="center" />
      <Turn name="btn_gradedown" />
      <Select name="list_grade" width={120} />
    </HBox>
    <Field label="容量" value="txt_num" right={8} bottom={72} />
    <HBox left={6} bottom={10} gap={10}>
      <SecondButton name="btn_zhengli" text="整理" click={on(XunBaoCangKuView, 'onTidy')} />
      <Select name="list_recycle_grade" width={170} />
      <SecondButton name="btn_recycle" text="一键回收" click={on(XunBaoCangKuView, 'onRecycle')} />
    </HBox>
    <MainButton name="btn_bag" text="放入背包" right={6} bottom={10} click={on(XunBaoCangKuView, 'onBag')} />
  </Box>
);
