import { on } from '#engine';
import { ActivityPop } from '#src/hud/ActivityPop';
import { PlatformManager } from '#src/platform/PlatformManager';
import { CloseButton, color, HBox, legibleOnHud, MainButton, Popup, TipFrame, Txt } from '#theme';
import { HudSize } from '#ui';

/** Whoever fights just then goes on to see the fight, and to reach the buttons for it. */
const Notice = () => (
  <Popup title="活动开启" width={400} height={140} right={320} top={236}>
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

/** Between the panel of his target and the broadcasts. */
const NoticeM = () => (
  <TipFrame width={480} height={74} top={124} blockInput={true}>
    <HudSize />
    <ActivityPop canEsc={false} click2Top={false} />
    <HBox left={16} top={9} height={28} gap={8}>
      <Txt name="txtName" as="strong" size={legibleOnHud(17)} color={color.headline} />
      <Txt as="strong" size={legibleOnHud(17)} text="活动开启" />
    </HBox>
    <Txt name="txtTime" as="note" left={16} bottom={12} />
    <MainButton
      name="btnGo"
      text="立即前往"
      right={54}
      width={132}
      height={56}
      click={on(ActivityPop, 'onGo')}
    />
    <CloseButton size={36} right={0} top={9} />
  </TipFrame>
);

export default () => (PlatformManager.isMobileGame ? <NoticeM /> : <Notice />);
