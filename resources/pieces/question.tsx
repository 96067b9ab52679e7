import type { Handler } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { HBox, MainButton, Popup, Rich, SecondButton, VBox } from '#theme';

interface QuestionProps {
  ok: Handler;
  cancel: Handler;
  /** One button below the other: the first does not move when it is alone. */
  stacked?: boolean;
  /** Stands below the message. */
  more?: Child;
  close?: boolean;
  children?: Child;
}

/** A message and two buttons; long messages make it higher. */
export function Question({ ok, cancel, stacked, more, close, children }: QuestionProps) {
  const okButton = <MainButton name="btnOk" text="确定" width={150} click={ok} />;
  const cancelButton = <SecondButton name="btnCancel" text="取消" width={150} click={cancel} />;
  return (
    <Popup title="提示" close={close} grows padding={[20, 30]}>
      {children}
      <HBox gap={0}>
        <node height={84} />
        <VBox gap={6} across="center">
          <Rich name="txtContent" size={18} width={430} align="center" />
          {more}
        </VBox>
      </HBox>
      {stacked ? (
        <VBox gap={12}>
          {okButton}
          {cancelButton}
        </VBox>
      ) : (
        <HBox width={328} height={44} gap={28} along="center">
          {cancelButton}
          {okButton}
        </HBox>
      )}
    </Popup>
  );
}
