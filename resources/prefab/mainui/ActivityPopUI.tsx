import { on } from '#engine';
import { ActivityPop } from '#src/hud/ActivityPop';
import { color, HBox, MainButton, Popup, Txt } from '#theme';

export default () => (
  <Popup title="活动开启" width={420} height={250}>
    <ActivityPop />
    <Txt name="txtName" as="headline" text="活动" top={78} />
    <HBox top={122} gap={8}>
      <Txt as="body" color={color.second} text="开放时间" />
      <Txt name="txtTime" as="body" text="今日" />
    </HBox>
    <MainButton name="btnGo" text="立即前往" bottom={24} click={on(ActivityPop, 'onGo')} />
  </Popup>
);
