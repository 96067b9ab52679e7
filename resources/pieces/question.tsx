import type { Handler } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { HBox, MainButton, Popup, Rich, SecondButton, VBox } from '#theme';

interface QuestionProps {
  ok: Handler;
  cancel: Handler;
  /** Where one button alone stands. */
  lone?: 'center' | 'end';
  /** Stands below the message. */
  more?: Child;
  close?: boolean;
  children?: Child;
}

/** A message and two buttons; long messages make it higher. */
export const Question = ({ ok, cancel, lone = 'center', more, close, children }: QuestionProps) => (
  <Popup title="提示" close={close} flow="column" across="center" padding={[20, 30]} gap={10}>
    {children}
    <node height={32} />
    <HBox gap={0}>
      <node height={92} />
      <VBox gap={6} across="center">
        <Rich name="txtContent" size={18} width={430} align="center" />
        {more}
      </VBox>
    </HBox>
    <HBox width={328} height={44} gap={28} along={lone}>
      <SecondButton name="btnCancel" text="取消" width={150} click={cancel} />
      <MainButton name="btnOk" text="确定" width={150} click={ok} />
    </HBox>
  </Popup>
);
