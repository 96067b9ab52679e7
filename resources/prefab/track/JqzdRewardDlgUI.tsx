import { JqzdRewardDlg } from '#src/bosses/trackers/JqzdRewardDlg';
import { Box, HBox, Pic, Txt } from '#theme';
import { DialogLayer } from '#ui';

const Gain = ({ name, frame, x }: { name: string; frame: string; x: number }) => (
  <HBox name={name} x={x} gap={6}>
    <Pic frame={frame} size={34} />
    <Txt name="txt" as="strong" size={24} outline />
  </HBox>
);

/** Over the head of the player, who can go on with whatever he does. */
export default () => (
  <Box width={300} height={60} y={60}>
    <JqzdRewardDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Gain name="money" frame="common/pub_yuanbao_small" x={-70} />
    <Gain name="item" frame="items/ore-azure" x={70} />
  </Box>
);
