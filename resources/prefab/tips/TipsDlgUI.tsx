/*
 * Gives TipsDlg a bare node on the popup layer, with no layout of its own.
 */
import { TipsDlg } from '#src/ui/tips/TipsDlg';
import { DialogLayer } from '#ui';

export default () => (
  <node>
    <TipsDlg level={DialogLayer.PopDlg} />
  </node>
);
