/** Panels of activities that stand on a large picture of their own. */
import { Button, type Handler, Mask, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { ActivityView } from '#src/activities/ActivityView';
import {
  Box,
  type BoxProps,
  color,
  HBox,
  HudPlate,
  MainButton,
  Panel,
  Pic,
  Rich,
  Txt,
  VBox,
  whole,
} from '#theme';
import { TimerComp } from '#ui';

/** Of the picture; on a phone its upper part is cut off. */
const [WIDTH, HEIGHT] = [872, 630];
export const MARGIN = 34;

/** Its `ActivityView`, its name and what it is about at the upper left, and whatever else stands on the picture. */
export const PosterPage = ({
  view,
  dated = false,
  width = dated ? 500 : 350,
  facts,
  children,
}: {
  view: Child;
  /** Of the texts. */
  width?: number;
  /** From when until when, in place of the time that is left. */
  dated?: boolean;
  /** More below them. */
  facts?: Child;
  children?: Child;
}) => (
  <Box {...whole}>
    {view}
    <Panel {...whole} />
    <Box left={3} right={3} top={3} bottom={3}>
      <Mask />
      <Pic name="banner" width={WIDTH} height={HEIGHT} bottom={0} />
    </Box>
    <Txt name="txtName" as="title" left={MARGIN} top={22} />
    <VBox left={MARGIN - 14} top={76} gap={6} padding={[12, 14]}>
      <HudPlate {...whole} />
      <HBox name="time" gap={10}>
        <Txt as="note" text="剩余时间" />
        <Txt name="timer" as="strong" color={color.good}>
          <TimerComp />
        </Txt>
      </HBox>
      <Rich name="txtTotal" width={560} align="left" color={color.second} active={dated} />
      <Rich name="txtInfo" width={width} align="left" />
      {facts}
    </VBox>
    {children}
    <MainButton name="getBtn" right={24} bottom={22} click={on(ActivityView, 'onGo')} />
  </Box>
);

/** A toy at the right; a press on it ends its show. */
export const Toy = ({ skip, children, ...place }: BoxProps & { skip: Handler }) => (
  <>
    <Box width={460} height={460} right={14} {...place}>
      <Box {...whole}>
        <Button click={skip} />
      </Box>
      {children}
    </Box>
    <Txt
      name="txtSkip"
      as="note"
      text="点击转盘，立即揭晓"
      color={color.notice}
      outline
      active={false}
      left={MARGIN}
      bottom={26}
    />
  </>
);
