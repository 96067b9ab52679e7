import { on } from '#engine';
import { ActivityPop } from '#src/hud/ActivityPop';
import { PlatformManager } from '#src/platform/PlatformManager';
import { color, MainButton, Popup, Txt } from '#theme';

/** Whoever fights just then goes on to see the fight, and to reach the buttons for it. */
const aside = () => (PlatformManager.isMobileGame ? { right: 330, top: 8 } : { right: 320, top: 236 });

export default () => (
  <Popup title="活动开启" width={400} height={140} {...aside()}>
    <ActivityPop canEsc={false} click2Top={false} />
    <Txt name="txtName" as="headline" text="活动" left={22} bottom={46} />
    <Txt name="txtTime" as="body" text="今日" color={color.second} left={22} bottom={20} />
    <MainButton
      name="btnGo"
      text="立即前往"
      right={16}
      bottom={18}
      width={150}
      click={on(ActivityPop, 'onGo')}
    />
  </Popup>
);
