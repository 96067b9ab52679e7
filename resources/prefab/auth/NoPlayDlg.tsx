/*
 * Tells the player that the present hours are closed to play. A box over the whole area takes the
 * input, and the popup has no close button.
 */
import { NoPlayDlg } from '#src/boot/auth/NoPlayDlg';
import { Box, color, Pic, Popup, Rich, Shade, whole } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Box blockInput={true} {...whole}>
    <NoPlayDlg level={DialogLayer.Top} />
    <Shade opacity={210} />
    <Popup title="防沉迷提示" close={false} height={300}>
      <Pic frame="icons/menu-time" size={52} top={70} />
      <Rich
        name="richText"
        size={18}
        width={420}
        align="center"
        color={color.main}
        y={-42}
        text="根据防沉迷规定，当前时段您不能进行游戏。<br/>请合理安排时间，在允许的时段再来。"
      />
    </Popup>
  </Box>
);
