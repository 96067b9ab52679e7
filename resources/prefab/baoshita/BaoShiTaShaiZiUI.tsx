/*
 * Lays out the throw of the dice for climbing the tower. The player either throws or picks the
 * points, and each way has its price above its button. The result, the rolling effect and the
 * panel of points are nodes of one popup, and the effect and the panel start inactive.
 */
import { on } from '#engine';
import { BaoShiTaShaiZiDlg, PointRow } from '#src/bosses/towers/BaoShiTaShaiZiDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { UIEffectComp } from '#src/ui/UIEffectComp';
import {
  Box,
  color,
  HBox,
  MainButton,
  money,
  Pic,
  Popup,
  Rich,
  Scroll,
  SecondButton,
  TipFrame,
  Txt,
  whole,
} from '#theme';
import { List } from '#ui';

/**
 * The still face and the roll share y 24, so one can take the other's place without a jump. The
 * name face is used again inside the row of points, so a search by name has to start from the
 * right node. Each price box has the side offset and the width of 180 of the button below it,
 * which keeps the price centred over it.
 */
export default () => (
  <Popup title="掷骰登塔" width={440} height={380} y={PlatformManager.isMobileGame ? 50 : 0}>
    <BaoShiTaShaiZiDlg />
    <Txt name="txtFloor" as="headline" top={64} />
    <Pic name="face" frame="dice/die-1" y={24} />
    <Box name="roll" y={24} active={false}>
      <UIEffectComp />
    </Box>
    <Txt name="txtResult" as="strong" color={color.notice} bottom={108} />
    <TipFrame name="points" active={false} left={20} right={20} top={62} height={200}>
      <Txt text="请选择点数" as="strong" top={20} />
      <Scroll name="list" left={14} right={14} bottom={50} height={66} sideways gap={6} bar={null}>
        <List />
        <Box width={56} height={64}>
          <PointRow />
          <Pic name="selectedFlag" frame="common/cell-selected" {...whole} active={false} />
          <Pic name="face" frame="dice/die-1" width={52} height={57} />
        </Box>
      </Scroll>
    </TipFrame>
    <HBox left={26} width={180} bottom={76} gap={4} along="center">
      <Pic frame={money.zuanshi} size={24} />
      <Txt name="txtChoose" as="strong" />
    </HBox>
    <SecondButton
      name="btnChoose"
      text="指定点数"
      left={26}
      width={180}
      bottom={20}
      click={on(BaoShiTaShaiZiDlg, 'onChoose')}
    />
    <HBox right={26} width={180} bottom={76} gap={4} along="center">
      <Pic name="gem" frame={money.zuanshi} size={24} />
      <Rich name="txtThrow" as="strong" />
    </HBox>
    <MainButton
      name="btnThrow"
      text="掷骰子"
      right={26}
      width={180}
      bottom={20}
      click={on(BaoShiTaShaiZiDlg, 'onThrow')}
    />
  </Popup>
);
