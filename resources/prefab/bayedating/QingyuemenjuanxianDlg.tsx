/*
 * Lays out the donation window: a ranked table of donors on the left, the player's own figures and
 * the permanent attributes on the right, and the donation controls in the footer. The dialog
 * component sits on the window, and the footer buttons call its handlers. Named texts without a
 * caption are left empty here for code to fill, so renaming a node breaks whatever looks it up.
 */
import { on } from '#engine';
import { LanguageConst } from '#src/data/text/LanguageConst';
import { DonorRow, QingyuemenjuanxianDlg } from '#src/sieges/QingyuemenjuanxianDlg';
import {
  Box,
  color,
  Footer,
  HBox,
  Input,
  MainButton,
  Panel,
  Rank,
  Rich,
  Scroll,
  SecondButton,
  Section,
  Table,
  Txt,
  Window,
} from '#theme';

/**
 * Width of the right panel; its contents take 36 less, which leaves 18 on both sides.
 */
const RIGHT = 372;

/**
 * A rich fact can carry markup in its value; a plain one shows it as it is. Four facts of height
 * 30 exactly fill their box of 120.
 */
const Fact = ({ label, name, rich = false }: { label: string; name: string; rich?: boolean }) => (
  <Box width={RIGHT - 36} height={30}>
    <Txt text={label} color={color.second} left={0} />
    {rich ? <Rich name={name} as="strong" right={0} /> : <Txt name={name} as="strong" right={0} />}
  </Box>
);

/**
 * The columns add up to 594, so the table ends near 618, clear of the panel that starts at 1080 -
 * 24 - 372 = 684. The attribute text is 328 wide: 336 inside the margins less 8 for the scroll
 * bar.
 */
export default () => (
  <Window title="攻城捐献" width={1080} height={680}>
    <QingyuemenjuanxianDlg />
    <Table
      name="list"
      left={24}
      top={78}
      bottom={86}
      rowHeight={50}
      columns={[
        { title: '排名', width: 84, cell: <Rank name="rank" /> },
        { title: '捐献者', width: 150, name: 'txtName' },
        { title: '钻石', width: 100, name: 'txtGold' },
        { title: '排名属性', width: 260, cell: <Txt name="txtGift" as="note" color={color.good} /> },
      ]}
    >
      <DonorRow />
    </Table>
    <Panel right={24} top={78} bottom={86} width={RIGHT}>
      <Box left={18} top={12} height={120} width={RIGHT - 36} flow="column">
        <Fact label="奖池总额" name="txtTotal" />
        <Fact label="我的排名" name="txtRank" />
        <Fact label="本期捐献" name="txtPeriod" rich />
        <Fact label="累计捐献" name="txtOwn" />
      </Box>
      <Section text="永久属性" left={18} top={146} width={RIGHT - 36} />
      <Scroll left={18} right={18} top={178} bottom={74} bar={8}>
        <Rich name="txtSteps" width={RIGHT - 44} align="left" />
      </Scroll>
      <Txt
        as="note"
        text={LanguageConst.juanxianrank_desc2}
        color={color.muted}
        left={18}
        right={18}
        bottom={14}
      />
    </Panel>
    <Footer>
      <SecondButton
        name="btnHandbook"
        text="捐献说明"
        left={0}
        click={on(QingyuemenjuanxianDlg, 'onRules')}
      />
      <HBox gap={10}>
        <Txt text="捐献钻石" color={color.second} />
        <Input name="box" width={160} digitsOnly align="center" placeholder="输入数量" />
      </HBox>
      <MainButton name="btnUpgrade" text="捐献" click={on(QingyuemenjuanxianDlg, 'onDonate')} />
    </Footer>
  </Window>
);
