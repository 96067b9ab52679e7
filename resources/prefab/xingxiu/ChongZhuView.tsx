/*
 * Lays out the page where worn star pieces are recast. On the left are the constellations with
 * four places each; on the right the chosen piece, its present and new result, and the two
 * ingredients. A press on a place or an ingredient goes to ChongZhuView, as do casting, keeping
 * and giving up the result. WornStar and CastResult sit on the repeated parts, which differ only
 * by name and place.
 */
import { Button, on } from '#engine';
import { CastResult, ChongZhuView, WornStar } from '#src/forge/ChongZhuView';
import { CONSTELLATIONS } from '#src/forge/constellationStars';
import {
  Box,
  color,
  Empty,
  Footer,
  HBox,
  Item,
  MainButton,
  MoneyCost,
  Panel,
  Pic,
  Rich,
  Row,
  SecondButton,
  Shine,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';

/**
 * Width of the list of constellations. A row is 340 - 20 = 320 wide, and everything to the right
 * starts at 352.
 */
const LEFT = 340;
/**
 * Side of a worn cell. Four of them with gaps of 10 take 214, so with the inset of 10 on the right
 * 96 remain for the name in a row of 320.
 */
const CELL = 46;

/**
 * The place goes into both the node name and the argument of onPlace, so the two cannot drift
 * apart. The chosen frame reaches 5 beyond the cell on each side, half the gap of 10, so it does
 * not run into its neighbour.
 */
const Worn = ({ place }: { place: number }) => (
  <Box name={`place${place}`} width={CELL} height={CELL}>
    <WornStar />
    <Button click={on(ChongZhuView, 'onPlace', place)} />
    <Pic frame="common/cell" {...whole} />
    <Item name="item" size={CELL} />
    <Pic name="chosen" frame="common/cell-selected" left={-5} right={-5} top={-5} bottom={-5} />
  </Box>
);

/**
 * One side of the comparison. Placed at x -124 and 124 with a width of 220, the two leave 28
 * between them, room for the arrow of 20.
 */
const Result = ({ name, title, x }: { name: string; title: string; x: number }) => (
  <Panel name={name} width={220} height={120} x={x} y={-24}>
    <CastResult />
    <Txt as="note" color={color.muted} text={title} left={14} top={10} />
    <Txt name="txtQuality" as="strong" size={18} right={14} top={8} />
    <Rich name="txtGives" left={14} top={44} width={200} align="left" />
  </Panel>
);

/** What goes into the furnace: a press on the cell chooses it. */
const Ingredient = ({
  name,
  cell,
  method,
}: {
  /**
   * Name of the outer box, which takes the press.
   */
  name: string;
  /**
   * Name of the item inside the box, kept apart from that of the box: btnVictim holds victim.
   */
  cell: string;
  /**
   * Limited to the two handlers, so a misspelt name fails at compile time.
   */
  method: 'onVictim' | 'onGuard';
}) => (
  <Box name={name} width={62} height={62}>
    <Button click={on(ChongZhuView, method)} />
    <Pic frame="common/cell" {...whole} />
    <Pic frame="common/plus-sign" size={26} opacity={140} />
    <Item name={cell} size={62} />
  </Box>
);

/**
 * Places are numbered through all rows as 4 * type + i: the last cell of the third row is 4 * 2 +
 * 3 = 11. The order of CONSTELLATIONS therefore decides which number a press sends, and reordering
 * it moves every piece. The notice for an empty page and the box named panel fill the same area,
 * so they belong to different states; likewise the three buttons of the footer are all present
 * from the start.
 */
export default () => (
  <Box {...whole}>
    <ChongZhuView />
    <Panel left={0} top={0} bottom={0} width={LEFT}>
      <VBox left={10} right={10} top={0} bottom={0} gap={6} along="center">
        {CONSTELLATIONS.map(({ name }, type) => (
          <Row width={LEFT - 20} height={62}>
            <Txt as="strong" text={name} left={14} />
            <HBox right={10} gap={10}>
              {times(4, (i) => (
                <Worn place={4 * type + i} />
              ))}
            </HBox>
          </Row>
        ))}
      </VBox>
    </Panel>
    <Box left={LEFT + 12} right={0} top={0} bottom={0}>
      <Panel left={0} right={0} top={0} bottom={62}>
        <Empty name="empty" text="穿戴星宿装备后可重铸" />
        <Box name="panel" {...whole}>
          <Txt name="txtPiece" as="headline" top={12} />
          <Shine size={250} y={118} />
          <Item name="piece" size={84} y={118} />
          <Result name="now" title="当前" x={-124} />
          <Pic frame="common/chevron" color={color.gilt} size={20} y={-24} />
          <Result name="next" title="重铸后" x={124} />
          <Txt name="best" color={color.notice} text="已达最高品质，无法重铸" bottom={70} />
          <HBox name="costs" bottom={20} gap={44}>
            <VBox gap={6} across="center">
              <Ingredient name="btnVictim" cell="victim" method="onVictim" />
              <Txt as="note" text="祭品装备" color={color.second} />
            </VBox>
            <VBox gap={6} across="center">
              <Ingredient name="btnGuard" cell="guard" method="onGuard" />
              <HBox gap={6}>
                <Txt as="note" text="幸运石" color={color.second} />
                <Rich name="txtGuard" as="note" />
              </HBox>
            </VBox>
          </HBox>
        </Box>
        <SecondButton text="规则" small width={76} right={10} top={8} click={on(ChongZhuView, 'onHelp')} />
      </Panel>
      <Footer left={0} right={0} bottom={0}>
        <MoneyCost name="price" left={0} />
        <SecondButton name="btnAgain" text="放弃" click={on(ChongZhuView, 'onAgain')} />
        <MainButton name="btnKeep" text="保存" click={on(ChongZhuView, 'onKeep')} />
        <MainButton name="btnCast" text="重铸" click={on(ChongZhuView, 'onCast')} />
      </Footer>
    </Box>
  </Box>
);
