/*
 * Lays out the donation of equipment: a grid of items, a score bar, a strip of rewards and the
 * donations left today. Two buttons donate, and both lead to the same method of JuanxianDlg.
 */
import { on } from '#engine';
import { LanguageConst } from '#src/data/text/LanguageConst';
import { JuanxianDlg } from '#src/trade/JuanxianDlg';
import {
  Bar,
  Box,
  color,
  Field,
  HBox,
  Item,
  ItemGrid,
  MainButton,
  Scroll,
  SecondButton,
  Section,
  Txt,
  Window,
} from '#theme';
import { List } from '#ui';

/**
 * The buttons differ in the argument bound to onDonate, 1 for the plain donation and 2 for the
 * double one. The second button and its note on the recharge share the box named second, so they
 * can be moved or hidden as one.
 */
export default () => (
  <Window title="装备捐献" pair>
    <JuanxianDlg />
    <ItemGrid name="list" left={24} right={24} top={80} bottom={336}>
      <Item size={60} />
    </ItemGrid>
    <Txt text={LanguageConst.donate_tips} left={28} right={28} bottom={286} color={color.second} />
    <Field label="积分" left={28} bottom={246} gap={12}>
      <Bar name="score" tone="jade" width={484} text="0" />
    </Field>
    <Section text="捐献奖励" left={28} bottom={212} width={540} />
    <Scroll name="rewards" sideways left={28} right={28} bottom={140} height={66} gap={8}>
      <List />
      <Item size={58} />
    </Scroll>
    <Field label="今日剩余次数" value="txtLeft" left={28} bottom={104} />
    <SecondButton text="规则" width={110} right={28} bottom={96} click={on(JuanxianDlg, 'onRules')} />
    <HBox bottom={26} gap={24}>
      <MainButton name="btnDonate0" text="捐献" width={180} click={on(JuanxianDlg, 'onDonate', 1)} />
      <Box name="second" width={180} height={44}>
        <MainButton name="btnDonate1" text="双倍捐献" width={180} click={on(JuanxianDlg, 'onDonate', 2)} />
        <Txt name="txtNeed" text="需今日充值" y={36} />
      </Box>
    </HBox>
  </Window>
);
