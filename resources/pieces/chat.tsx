/** The chat: its lines, where one writes, and the panels of the main interface. */
import { Button, Draggable, on } from '#engine';
import { ChatInput } from '#src/chat/ChatInput';
import { ChatItem } from '#src/chat/ChatItem';
import { ChatLog } from '#src/chat/ChatLog';
import { ChatView } from '#src/chat/ChatView';
import { MainChatM } from '#src/chat/MainChatM';
import { PlatformManager } from '#src/platform/PlatformManager';
import {
  Box,
  Divider,
  HBox,
  HudPlate,
  Input,
  legibleOnHud,
  MainButton,
  Pic,
  type Place,
  Rich,
  Scroll,
  SecondButton,
  Txt,
  WordTabs,
  whole,
} from '#theme';
import { List, MyRichText, TimerComp } from '#ui';

/**
 * The text gets the width less three text sizes, which leaves room for the channel tag before it.
 * In the panel, 434 wide with text of 15, that makes 389. ChatLog sits on the outer box, and the
 * button for the newest lines calls back into it.
 */
export const Log = ({ width, size = 15, ...place }: Place & { width: number; size?: number }) => (
  <Box name="log" width={width} {...place}>
    <ChatLog />
    <Scroll name="list" gap={2} bar={12}>
      <List />
      <HBox gap={5} across="start">
        <ChatItem />
        <ChatLine size={size} width={width - 3 * size} cell={34} />
      </HBox>
    </Scroll>
    <SecondButton name="btnNewest" text="最新消息" small bottom={4} click={on(ChatLog, 'onNewest')} />
  </Box>
);

/**
 * A fragment, so tag, text and item become direct children of the row that holds them, beside its
 * ChatItem, and take that row's gap. The inner cell keeps its layout size of 64 and is scaled down
 * to fit: a `cell` of 34 gives about 0.53, one of 26 about 0.41. The item box starts hidden.
 */
const ChatLine = ({ size, width, cell }: { size: number; width: number; cell: number }) => (
  <>
    <Txt name="typeIcon" as="strong" size={size} text="[世界]" />
    <Rich name="content" kind={MyRichText} size={size} width={width} align="left" />
    <Box name="item" width={cell} height={cell} active={false}>
      <Box name="cell" width={64} height={64} scale={cell / 64} />
    </Box>
  </>
);

/** A small picture with room for a finger around it. */
const Tool = ({ name, frame, size, click }: { name: string; frame: string; size: number; click: string }) => (
  <Box name={name} width={size} height={size}>
    <Button click={on(ChatInput, click as 'onPlace')} />
    <Pic frame={frame} size={Math.round(size * 0.8)} />
  </Box>
);

/**
 * Tool takes the method name as a plain string and casts it, so the compiler does not check these
 * three names against ChatInput; whoever renames a method there must change it here too. The
 * pictures take 0.8 of the size, rounded: 24 of 30, and 38 of 48.
 */
const Tools = ({ size }: { size: number }) => (
  <>
    <Tool name="btnEnjoy" frame="chat/img_biaoqing01" size={size} click="onEmojis" />
    <Tool name="btnItem" frame="chat/things" size={size} click="onItems" />
    <Tool name="btnPos" frame="chat/place" size={size} click="onPlace" />
  </>
);

/**
 * Starts hidden. Without it the one-line layout needs 252 + 3 × 30 + 76 and four gaps of 8, which
 * is 450 and fits the panel with 10 at either side. Shown, it adds 112 and another gap, 570 in
 * all; that layout is the one that passes `narrows` to ChatInput.
 */
const Target = ({ width }: { width: number }) => (
  <Box name="privateTarget" width={width} height={36} active={false}>
    <Button normal="common/edit" hover="common/edit-on" click={on(ChatInput, 'onTarget')} />
    <Pic name="Background" {...whole} />
    <Txt name="targetName" as="note" size={13} />
  </Box>
);

/**
 * Both layouts share the limit of 30 and the node name; only the size differs. The enter key goes
 * to `onEnter`, while the button beside it goes to `onSend`, so a change to sending has to
 * consider both methods.
 */
const Message = ({ width, height = 36 }: { width: number; height?: number }) => (
  <Input
    name="inputMsg"
    width={width}
    height={height}
    maxLength={30}
    prose
    enter={on(ChatInput, 'onEnter')}
  />
);

/**
 * Like the other controls here it names the ChatInput class and holds no instance, so it belongs
 * inside a layout that carries that component, as Line and Lines do.
 */
const Send = ({ width }: { width: number }) => (
  <MainButton name="btnSend" text="发 送" small width={width} click={on(ChatInput, 'onSend')}>
    <TimerComp />
  </MainButton>
);

/** For mouse and keyboard, in one line. */
const Line = (place: Place) => (
  <HBox name="input" gap={8} {...place}>
    <ChatInput narrows={true} />
    <Target width={112} />
    <Message width={252} />
    <Tools size={30} />
    <Send width={76} />
  </HBox>
);

/** For fingers: below what chooses the channel. */
export const Lines = (place: Place) => (
  <Box name="input" height={104} {...place}>
    <ChatInput />
    <HBox right={0} top={0} gap={4}>
      <Target width={190} />
      <Tools size={48} />
    </HBox>
    <HBox left={0} bottom={0} gap={10}>
      <Message width={426} height={46} />
      <Send width={112} />
    </HBox>
  </Box>
);

/**
 * Shared by the panel, its plate and the log, which gets 36 less. `besideChat` repeats the 470 as
 * a literal for its left edge, so both must change together or small windows would overlap the
 * panel or stand off from it.
 */
const WIDTH = 470;

/** On the main interface for mouse and keyboard. */
export const ChatPanel = (place: Place) => (
  <Box name="ChatView" width={WIDTH} height={32} {...place}>
    <ChatView />
    <HudPlate name="panel" width={WIDTH} height={235} left={0} bottom={0} anchorY={0}>
      <Box name="scaleBtnNode" left={0} right={0} top={-6} height={14}>
        <Draggable />
        <Pic frame="common/white" opacity={90} width={46} height={3} />
      </Box>
      <WordTabs
        name="cToggleCont"
        left={10}
        top={6}
        tabs={['综合', '世界', '附近', '帮会', '队伍', '私聊', '市场']}
      />
      <Divider left={10} right={10} top={38} />
      <Box name="btnFold" width={40} height={34} right={4} top={6}>
        <Button click={on(ChatView, 'onSwitch')} />
        <Pic frame="common/chevron" angle={-90} />
      </Box>
      <Log width={WIDTH - 36} left={12} top={44} bottom={52} />
      <Line left={10} bottom={8} />
    </HudPlate>
    <HudPlate
      name="switchChatViewBtn"
      active={false}
      height={36}
      left={0}
      bottom={0}
      flow="row"
      gap={6}
      padding={[0, 12]}
    >
      <Button click={on(ChatView, 'onSwitch')} />
      <Txt as="strong" size={16} text="聊天" />
      <Pic frame="common/chevron" angle={90} />
    </HudPlate>
  </Box>
);

/** On the main interface for fingers: the last words. A press beside their links opens the chat. */
export const ChatStrip = (place: Place) => (
  <HudPlate name="MainChatM" width={440} height={68} {...place}>
    <MainChatM />
    <Button click={on(MainChatM, 'onOpen')} />
    <Pic name="door" frame="chat/door" size={36} left={10} />
    <Txt name="hint" as="note" size={legibleOnHud(17)} left={58} text="点这里聊天" />
    <Box name="log" left={54} right={10} top={4} bottom={4}>
      <ChatLog most={30} />
      <Scroll name="list" gap={2} bar={null}>
        <List />
        <HBox width={376} gap={5} along="start" across="start">
          <Button click={on(MainChatM, 'onOpen')} />
          <ChatItem />
          <ChatLine size={legibleOnHud(17)} width={314} cell={26} />
        </HBox>
      </Scroll>
    </Box>
  </HudPlate>
);

/** Where a small window stands that belongs to the chat: it leaves free what is being written. */
export const besideChat = (): Place =>
  PlatformManager.isMobileGame ? { right: 10, top: 10 } : { left: 470, bottom: 70 };
