/*
 * Lays out the real-name form: a banner, a strip for rewards, two labelled inputs and a submit
 * button. The layout keeps no state; edits of the number and the press of submit go to methods of
 * RealNameDlg, bound by their names as strings.
 */
import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { RealNameDlg } from '#src/boot/auth/RealNameDlg';
import { color, HBox, Input, MainButton, Panel, Pic, Txt, VBox, Window } from '#theme';

/**
 * The label has a fixed width and is set to the right, so the inputs start at the same x however
 * long the label is.
 */
const Line = ({ label, children }: { label: string; children: Child }) => (
  <HBox gap={12}>
    <Txt as="strong" size={17} text={label} color={color.second} width={84} align="right" />
    {children}
  </HBox>
);

export default () => (
  <Window title="实名认证" width={620} height={600}>
    <RealNameDlg />
    <Pic name="imgBanner" left={20} right={20} top={66} height={150} />
    <Txt text="完成实名认证，即可领取以下奖励" color={color.section} top={230} />
    <Panel left={24} right={24} top={262} height={92}>
      <HBox name="itemsNode" gap={10} height={64} />
    </Panel>
    <VBox top={378} gap={14}>
      <Line label="姓名">
        <Input name="nameEdit" width={320} height={42} placeholder="请输入真实姓名" maxLength={20} />
      </Line>
      <Line label="身份证号">
        <Input
          name="codeEdit"
          width={320}
          height={42}
          placeholder="请输入身份证号码"
          maxLength={18}
          changed={on(RealNameDlg, 'onCodeChanged')}
        />
      </Line>
    </VBox>
    <MainButton
      name="btnSubmit"
      text="提交认证"
      width={180}
      bottom={28}
      click={on(RealNameDlg, 'onSubmit')}
    />
  </Window>
);
