import { ClothespressDescDlg } from '#src/character/ClothespressDescDlg';
import { color, Popup, Rich, Scroll, Txt } from '#theme';
import { DialogLayer } from '#ui';

const WIDTH = 380;

export default () => (
  <Popup title="属性" width={WIDTH + 60} height={460}>
    <ClothespressDescDlg level={DialogLayer.PopDlg} />
    <Txt name="title" as="section" text="总属性" top={66} />
    <Txt name="noAttrTips" text="尚未拥有时装或称号" color={color.muted} />
    <Scroll left={30} right={26} top={100} bottom={22}>
      <Rich name="txtDesc" size={17} width={WIDTH} align="left" />
    </Scroll>
  </Popup>
);
