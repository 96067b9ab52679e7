/*
 * A popup that lists total attributes, with a separate text for when there are none.
 */
import { ClothespressDescDlg } from '#src/character/ClothespressDescDlg';
import { color, Popup, Rich, Txt } from '#theme';
import { DialogLayer } from '#ui';

/**
 * The popup adds 60, leaving 30 on both sides.
 */
const WIDTH = 380;

export default () => (
  <Popup title="属性" width={WIDTH + 60} grows>
    <ClothespressDescDlg level={DialogLayer.PopDlg} />
    <Txt name="title" as="section" text="总属性" />
    <Txt name="noAttrTips" text="尚未拥有时装或称号" color={color.muted} />
    <Rich name="txtDesc" size={17} width={WIDTH} align="left" />
  </Popup>
);
