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

/** Between the thumbs, above what he is offered for use, and beside the lists that open there: nobody presses in its place. */
const NoticeM = () => (
  <TipFrame width={222} height={126} left={654} bottom={212} blockInput={true}>
    <HudSize />
    <ActivityPop canEsc={false} click2Top={false} />
    <HBox left={14} top={8} height={26} gap={6}>
      <Txt name="txtName" as="strong" size={legibleOnHud(17)} color={color.headline} />
      <Txt as="strong" size={legibleOnHud(17)} text="开启" />
    </HBox>
    <Txt name="txtTime" as="note" left={14} top={38} />
    <MainButton
      name="btnGo"
      text="立即前往"
      left={12}
      right={12}
      bottom={8}
      height={54}
      click={on(ActivityPop, 'onGo')}
    />
    <CloseButton size={36} right={-16} top={-14} />
  </TipFrame>
);

export default () => (PlatformManager.isMobileGame ? <NoticeM /> : <Notice />);
