/** A character and what it wears: its figure between two columns of cells on each side. */
import type { Handler } from '#engine';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, HBox, Item, type Place, SecondButton, Stage, Txt } from '#theme';
import { TipsComp } from '#ui';
import { Slot } from './slot';

const hints: Readonly<Record<number, string>> = {
  0: '武器',
  1: '衣服',
  2: '头盔',
  3: '项链',
  4: '手镯',
  5: '护腕',
  6: '戒指',
  7: '指环',
  8: '腰带',
  9: '鞋子',
  10: '魂珠',
  11: '盾牌',
  12: '神器',
  15: '血玉',
  18: '斗笠',
  19: '神装',
};
const STEP = 66;
/** A page of the character window; where that is lower, it scrolls. */
export const PAGE = { width: 552, height: 580 };

/** A cell that says what belongs there. */
export const WornCell = ({
  number,
  hint = hints[number],
  ...place
}: Place & { number: number; hint?: string }) => (
  <Box name={`cell${number}`} width={60} height={60} {...place}>
    <TipsComp />
    <Slot name="DragCell" hint={hint} />
  </Box>
);

/** Cell numbers from the outer column of the left side to that of the right side. */
const columns = [[0, 2, 4, 6, 8], [1, 3, 5, 7, 9], [18, 11, 15, 10], [12]];

export const Worn = ({ pangu, special, children }: Place & { pangu: Handler; special: Handler }) => (
  <Box left={0} right={0} top={0} height={364}>
    <Txt name="txtName" as="strong" top={0} />
    <Stage left={136} right={136} top={28} bottom={0}>
      <UserModelComp />
    </Stage>
    <Box name="equipBox" left={0} right={0} top={28} height={330}>
      {columns.flatMap((column, i) =>
        column.map((number, row) => (
          <WornCell
            number={number}
            top={row * STEP}
            {...(i < 2 ? { left: i * STEP } : { right: (3 - i) * STEP })}
          />
        )),
      )}
      <WornCell number={19} right={0} top={3 * STEP} active={false} />
      <Box name="gongsuNode" width={60} height={60} right={0} top={STEP} active={false}>
        <Slot name="DragCell" />
      </Box>
      <Item name="hunhuanCell" size={60} right={0} top={2 * STEP} active={false} />
    </Box>
    <HBox bottom={8} gap={8}>
      <SecondButton name="shengqiBtn" text="圣器" small click={pangu} />
      <SecondButton name="panguBtn" text="特戒" small click={special} />
      {children}
    </HBox>
  </Box>
);

/** Six cells in two rows, each with the name of its piece. */
export const SixCells = ({ hints }: { hints: string }) => (
  <Box name="equipBox" width={216} height={138}>
    {hints.split(' ').map((hint, i) => (
      <WornCell number={i} hint={hint} left={(i % 3) * 78} top={Math.floor(i / 3) * 78} />
    ))}
  </Box>
);
