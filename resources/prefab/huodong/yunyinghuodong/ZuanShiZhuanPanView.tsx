/*
 * Builds a wheel page with ten items in a circle on the wheel picture and a pointer and start
 * button over them. Start, skip, recharge and rules presses go to ZuanShiZhuanPanView, also the
 * page's view. The lit picture starts inactive.
 */
import { Button, on, Sprite } from '#engine';
import { ZuanShiZhuanPanView } from '#src/activities/draws/ZuanShiZhuanPanView';
import { Box, color, HBox, Item, MainButton, Pic, Rich, SecondButton, Txt, times } from '#theme';
import { MARGIN, PosterPage, Toy } from '../../../pieces/draws';

const RADIUS = 140;

export default () => (
  <PosterPage
    view={<ZuanShiZhuanPanView />}
    facts={
      <>
        <Rich name="zhuanpan_info" width={350} align="left" outline />
        <Txt name="limitCount" as="headline" color={color.notice} outline />
      </>
    }
  >
    <Toy skip={on(ZuanShiZhuanPanView, 'onSkip')}>
      <Pic frame="wheel/wheel-10" />
      <Pic name="img_selected" frame="wheel/lit-10" active={false} />
      {times(10, (i) => {
        // The added half puts an item in the middle of its tenth of the circle instead of on its
        // border: i = 0 gives 18 degrees, about (43, 133), and i = 2 gives 90 degrees, (140, 0).
        const turn = ((i + 0.5) / 10) * 2 * Math.PI;
        return (
          <Item name={`ItemCell${i}`} size={62} x={Math.sin(turn) * RADIUS} y={Math.cos(turn) * RADIUS} />
        );
      })}
      <Pic name="img_point" frame="wheel/pointer" />
      <Box name="btn_start" width={104} height={104}>
        <Sprite />
        <Button normal="wheel/hub" click={on(ZuanShiZhuanPanView, 'onStart')} />
      </Box>
    </Toy>
    <HBox left={MARGIN} bottom={60} gap={12}>
      <MainButton name="btnrecharge" text="前往充值" click={on(ZuanShiZhuanPanView, 'onRecharge')} />
      <SecondButton name="btn_wenhao" text="活动规则" click={on(ZuanShiZhuanPanView, 'onRules')} />
    </HBox>
  </PosterPage>
);
