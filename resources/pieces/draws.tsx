/** Panels of activities that stand on a large picture of their own. */
import { Button, type Handler, Mask, on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { ActivityView } from '#src/activities/ActivityView';
import { Box, type BoxProps, color, HBox, Panel, Pic, Rich, SecondButton, Txt, VBox, whole } from '#theme';
import { TimerComp } from '#ui';

/** Of the picture; on a phone its upper part is cut off. */
const [WIDTH, HEIGHT] = [872, 630];
export const MARGIN = 34;

/** Its `ActivityView`, its name and what it is about at the upper left, and whatever else stands on the picture. */
export const PosterPage = ({
  view,
  width = 350,
  facts,
  children,
}: {
  view: Child;
  /** Of the texts. */
  width?: number;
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
    <VBox left={MARGIN} top={24} gap={8}>
      <Txt name="txtName" as="title" />
      <HBox name="time" gap={10}>
        <Txt as="note" text="剩余时间" outline />
        <Txt name="timer" as="strong" color={color.good} outline>
          <TimerComp />
        </Txt>
      </HBox>
      <Rich name="txtTotal" width={width} align="left" outline />
      <Rich name="txtInfo" width={width} align="left" outline />
      {facts}
    </VBox>
    {children}
    <SecondButton name="getBtn" right={24} bottom={22} click={on(ActivityView, 'onGo')} />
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
