/*
 * A question with two extras, a muted second text and a checkbox against further reminders. Both
 * answers go to separate handlers of the same dialog, which opens on the popup layer.
 */
import { on } from '#engine';
import { CommonPop } from '#src/ui/pop/CommonPop';
import { CheckBox, color, Rich } from '#theme';
import { DialogLayer } from '#ui';
import { Question } from '../../pieces/question';

export default () => (
  <Question
    ok={on(CommonPop, 'onSubmit')}
    cancel={on(CommonPop, 'onCancel')}
    more={[
      <Rich name="txtDesc2" as="note" width={430} align="center" color={color.muted} />,
      <CheckBox name="toggle" text="本次登录不再提示" />,
    ]}
  >
    <CommonPop level={DialogLayer.PopDlg} />
  </Question>
);
