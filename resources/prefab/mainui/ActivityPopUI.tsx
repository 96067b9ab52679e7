import { on } from '#engine';
import { ActivityPop } from '#src/hud/ActivityPop';
import { PlatformManager } from '#src/platform/PlatformManager';
import { color, HBox, MainButton, Popup, Txt } from '#theme';

/** Whoever fights just then goes on to see the fight. */
const aside = () => (PlatformManager.isMobileGame ? { right: 190, top: 150 } : { right: 320, top: 236 });

export default () => (
  <Popup title="活动开启" width={330} height={196} {...aside()}>
    <ActivityPop canEsc={false} click2Top={false} />
    <Txt name="txtName" as="headline" text="活动" top={60} />
    <HBox top={96} gap={8}>
      <Txt as="body" color={color.second} text="开放时间" />
      <Txt name="txtTime" as="body" text="今日" />
    </HBox>
    <MainButton name="btnGo" text="立即前往" bottom={16} click={on(ActivityPop, 'onGo')} />
  </Popup>
);
