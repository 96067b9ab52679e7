/** What the tooltips of items are made of. */
import { type Handler, on } from '#engine';
import type { PanelWithButtons } from '#src/items/tips/PanelWithButtons';
import { SectionRow } from '#src/items/tips/SectionRow';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import {
  Box,
  color,
  HBox,
  Item,
  legible,
  MainButton,
  type Place,
  Rich,
  SecondButton,
  Stage,
  TipFrame,
  Txt,
  VBox,
} from '#theme';

/** Lines have as much room as their letters need: on phones these are larger. */
const room = (width: number) => Math.round((width * legible(15)) / 15);
/** The text's width. */
const WIDTH = 316;

/** A framed column with the glow of an item's quality. */
export const TipPanel = ({ children, ...place }: Place) => (
  <TipFrame quality={0} flow="column" gap={10} padding={[16, 16]} {...place}>
    {children}
  </TipFrame>
);

/** The picture of the thing, and what is said beside it. */
export const TipHead = ({ children }: Place) => (
  <HBox gap={12} width={room(WIDTH)}>
    <Item name="cell" />
    <VBox gap={2}>{children}</VBox>
  </HBox>
);

export const TipName = () => <Txt name="txtName" as="strong" size={18} />;

export const Sections = ({ name, width = WIDTH }: { name: string; width?: number }) => (
  <VBox name={name} gap={8}>
    <VBox gap={2}>
      <SectionRow />
      <HBox gap={6}>
        <Txt name="txtTitle" as="section" />
        <Txt name="txt" as="note" color={color.good} />
      </HBox>
      <Rich name="txtDesc" as="note" width={room(width)} align="left" />
    </VBox>
  </VBox>
);

export const TipText = ({ name }: { name: string }) => (
  <Rich name={name} as="note" width={room(WIDTH)} align="left" />
);

const captions: Readonly<Record<string, string>> = {
  btnUse: '使用',
  btnWear: '穿戴',
  btnDecompose: '分解',
  btnIdentify: '鉴定',
  btnDrop: '丢弃',
  btnTakeOff: '卸下',
  btnTakeOut: '取出',
};

/** For fingers: what can be done with it. */
export const TipButtons = ({ names, click }: { names: readonly string[]; click: Handler }) => (
  <VBox name="btnNode" gap={8} active={false}>
    {names.map((name, i) =>
      i === 0 ? (
        <MainButton name={name} text={captions[name]} width={104} click={click} />
      ) : (
        <SecondButton name={name} text={captions[name]} width={104} click={click} />
      ),
    )}
  </VBox>
);

/** What is worn to be seen, on a figure. */
export const FigureTips = ({ tips: Tips }: { tips: new () => PanelWithButtons }) => (
  <HBox gap={0}>
    <Tips />
    <HBox name="boxContent" gap={8} across="start">
      <TipPanel>
        <TipName />
        <Stage width={room(WIDTH)} height={330}>
          <Box name="playerNode" bottom={78}>
            <UserModelComp />
          </Box>
        </Stage>
        <TipText name="txtDesc" />
      </TipPanel>
      <TipButtons names={['btnUse', 'btnDrop', 'btnTakeOut']} click={on(Tips, 'onClick')} />
    </HBox>
  </HBox>
);
