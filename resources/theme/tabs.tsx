/**
 * Rows of tabs: `<SideTabs name="tabs" tabs={['闯塔', '兑换']} />`, and in the window `refs({ tabs: Tab })`. They are
 * "Toggle1", "Toggle2"… with the caption in "Label" and "Checkmark/Label".
 */
import { type Handler, Sprite, Toggle, ToggleGroup } from '#engine';
import { PlatformManager } from '#src/platform/PlatformManager';
import { HubDialog, type HubPage } from '#src/ui/HubDialog';
import type { RedPointId } from '#src/ui/reddots/RedPointId';
import { Tab } from '#src/ui/Tab';
import { Box, type BoxProps, type Place, whole } from './box';
import { Window } from './frames';
import { RedDot } from './marks';
import { color, size } from './palette';
import { framed, Pic } from './picture';
import { Txt } from './text';

interface TabProps extends Place {
  text?: string;
  /** Of the sheet "icons", or "sheet/icon". */
  icon?: string;
  checked?: boolean;
  click?: Handler;
  /** Red dots that it shows. */
  dots?: readonly RedPointId[];
}
/** A caption, or one with an icon. */
type Item = string | Omit<TabProps, 'children'>;

interface TabsProps extends BoxProps {
  tabs: readonly Item[];
  /** For pictures: the one that stays on, counted from 0. */
  selected?: number;
  tabWidth?: number;
  tabHeight?: number;
}

/** Below each other at the left side of a window, 160 by 50. */
export const SideTabs = (props: TabsProps) => <Tabs kind={SideTab} flow="column" gap={7} {...props} />;
/** Side by side above a panel, 108 by 40. */
export function TopTabs({ top, tabHeight, ...props }: TabsProps) {
  // Fingers need more; the panel below stays where it is.
  const more = PlatformManager.isMobileGame && !tabHeight ? 9 : 0;
  const place = top !== undefined && { top: top - more };
  return <Tabs kind={TopTab} flow="row" gap={4} tabHeight={tabHeight ?? 40 + more} {...place} {...props} />;
}

/** Only words, on a plate over the world. */
export const WordTabs = (props: TabsProps) => <Tabs kind={WordTab} flow="row" gap={2} {...props} />;

function Tabs(props: TabsProps & { kind: typeof SideTab }) {
  const { kind: Kind, tabs, selected, tabWidth, tabHeight, children, ...box } = props;
  return (
    <Box {...box}>
      <ToggleGroup />
      {selected === undefined && <Tab />}
      {tabs.map((item, i) => (
        <Kind
          name={`Toggle${i + 1}`}
          width={tabWidth}
          height={tabHeight}
          checked={i === selected}
          {...(typeof item === 'string' ? { text: item } : item)}
        />
      ))}
      {children}
    </Box>
  );
}

const iconOff = '#FFD99A';

/** One side tab: also the row template of a list of tabs. */
export function SideTab({
  text,
  icon,
  checked,
  click,
  dots,
  width = 160,
  height = 50,
  children,
  ...place
}: TabProps) {
  const face = (on: boolean) => [
    icon && (
      <Pic name="icon" frame={framed('icons/', icon)} size={32} left={13} color={on ? undefined : iconOff} />
    ),
    <Txt name="Label" as="tab" text={text} left={icon ? 53 : 17} color={on ? color.main : undefined} />,
  ];
  return (
    <Box width={width} height={height} {...place}>
      <Toggle
        normal="common/tab-v"
        hover="common/tab-v-hover"
        swaps={true}
        isChecked={checked}
        click={click}
      />
      <Pic name="Background" {...whole} />
      {face(false)}
      <Pic name="Checkmark" frame="common/tab-v-on" {...whole}>
        {face(true)}
      </Pic>
      <RedDot ids={dots} right={4} top={-6} />
      {children}
    </Box>
  );
}

/** One top tab. */
function TopTab({ text, checked, click, dots, width = 108, height = 40, children, ...place }: TabProps) {
  return (
    <Box width={width} height={height} {...place}>
      <Sprite />
      <Toggle normal="common/tab-h" hover="common/tab-h-hover" isChecked={checked} click={click} />
      <Txt name="Label" as="tab" text={text} />
      <Pic name="Checkmark" frame="common/tab-h-on" {...whole}>
        <Txt name="Label" as="tab" text={text} color={color.main} />
      </Pic>
      <RedDot ids={dots} />
      {children}
    </Box>
  );
}

function WordTab({ text, checked, click, dots, width = 56, height = 30, children, ...place }: TabProps) {
  return (
    <Box width={width} height={height} {...place}>
      <Toggle isChecked={checked} click={click} />
      <Txt name="Label" as="strong" size={17} text={text} color={color.muted} />
      <Box name="Checkmark" {...whole}>
        <Txt name="Label" as="strong" size={17} text={text} color={color.section} />
        <Pic frame="common/white" color={color.section} left={4} right={4} bottom={0} height={2} />
      </Box>
      <RedDot ids={dots} />
      {children}
    </Box>
  );
}

/**
 * A window of pages with a tab for each: `<Hub pages={[{ view: 'WingView', title: '翅 膀', system: 'so_chibang' }]} />`.
 * A page's prefab fills its place: `<Box {...whole}><WingView />…</Box>`. What a hub does besides stands in a class of
 * its own.
 */
export function Hub({
  pages,
  dialog: Dialog = HubDialog,
  mapChange2Close = false,
  children,
  ...window
}: BoxProps & { pages: readonly HubPage[]; dialog?: typeof HubDialog; mapChange2Close?: boolean }) {
  const { width = size.hub.width } = window;
  const [tabWidth, tabHeight] = width >= size.hub.width ? [184, 54] : [160, 50];
  const tabs = pages.map(({ title, tab = title.replaceAll(' ', ''), icon, dots }) => ({
    text: tab,
    icon,
    dots,
  }));
  return (
    <Window {...size.hub} {...window}>
      <Dialog pages={pages} mapChange2Close={mapChange2Close} />
      <SideTabs name="tabs" left={22} top={80} tabs={tabs} tabWidth={tabWidth} tabHeight={tabHeight} />
      <Box name="subNode" left={tabWidth + 34} right={24} top={80} bottom={24} />
      {children}
    </Window>
  );
}
