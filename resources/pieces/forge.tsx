/** Pages on which the places of worn things grow. */
import { Button, type Handler, on } from '#engine';
import { CraftView } from '#src/forge/CraftView';
import { LearntSkill } from '#src/forge/CuilianView';
import { PlaceCell } from '#src/forge/PlaceCell';
import {
  Badge,
  Box,
  color,
  Empty,
  HBox,
  Item,
  MoneyCost,
  Panel,
  Pic,
  RedDot,
  Rich,
  Section,
  Txt,
  times,
  VBox,
  whole,
} from '#theme';
import { TipsComp, UIEffectComp } from '#ui';
import { LEFT, RIGHT, StepPage, type StepPageProps } from './steps';

const CELL = 62;

const ForgePlace = ({ i, click }: { i: number; click: Handler }) => (
  <Box name={`place${i}`} width={CELL} height={CELL}>
    <PlaceCell />
    <Button click={click} />
    <Pic frame="common/cell" {...whole} />
    <Txt name="txtHint" as="note" size={14} color={color.muted} />
    <Item name="item" size={CELL} />
    <Txt name="txtLv" as="count" color={color.notice} left={5} top={3} />
    <Badge name="badge" text="满级" tone="jade" right={2} bottom={2} />
    <Pic name="chosen" frame="common/cell-selected" left={-6} right={-6} top={-6} bottom={-6} />
    <RedDot />
  </Box>
);

/** Two columns of places at the edges of a panel; `choose` gets the number of the one that is pressed. */
export const Places = ({ count = 10, choose }: { count?: number; choose: (i: number) => Handler }) =>
  times(2, (side) => (
    <VBox {...(side ? { right: 18 } : { left: 18 })} top={0} bottom={0} width={CELL} gap={12} along="center">
      {times(count / 2, (row) => (
        <ForgePlace i={2 * row + side} click={choose(2 * row + side)} />
      ))}
    </VBox>
  ));

interface ForgePageProps extends Omit<StepPageProps, 'rise' | 'rules' | 'status'> {
  /** How many places there can be. */
  places?: number;
  /** What it says when none of them can grow. */
  empty?: string;
}

/** A page for a `CraftView`: worn pieces stand around the anvil on which the chosen one lies. */
export const ForgePage = ({
  places = 10,
  empty = '当前没有可提升的装备',
  price,
  costs = 2,
  children,
  ...page
}: ForgePageProps) => (
  <StepPage
    {...page}
    rise={on(CraftView, 'onRise')}
    rules={on(CraftView, 'onHelp')}
    price={
      <>
        {price}
        <MoneyCost name="price" />
      </>
    }
    costs={costs}
    status={<Rich name="txtStatus" as="note" />}
  >
    <Panel {...LEFT}>
      <Box name="anvil" {...whole}>
        <Pic frame="forge/hearth" />
        <Txt name="txtThing" as="headline" y={182} />
        <Item name="thing" size={96} y={26} />
        <Badge name="idle" text="未激活" tone="violet" y={-62} />
        <Txt name="txtLevel" as="title" size={26} y={-136} />
        <Pic name="flying" size={44} active={false} />
        <Box name="effect" y={26}>
          <UIEffectComp />
        </Box>
      </Box>
      <Places count={places} choose={(i) => on(CraftView, 'onPlace', i)} />
      <Empty name="empty" text={empty} />
      {children}
    </Panel>
  </StepPage>
);

/** Below the attributes: what the place learns at some of its levels. */
export const Learnt = () => (
  <Box left={14} right={14} bottom={12} height={116}>
    <Section text="特殊属性" left={0} top={0} width={RIGHT - 28} />
    <HBox left={0} bottom={0} gap={16}>
      {times(4, (i) => (
        <VBox name={`skill${i}`} gap={2} across="center">
          <LearntSkill />
          <TipsComp />
          <Pic name="icon" size={56} />
          <Txt name="txtLv" as="note" />
        </VBox>
      ))}
    </HBox>
  </Box>
);
