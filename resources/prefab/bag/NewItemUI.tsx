import { on, screen } from '#engine';
import { NewItemDlg } from '#src/items/NewItemDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Box, CloseButton, Item, MainButton, type Place, Popup, TipFrame, Txt, whole } from '#theme';
import { HudSize, TimerComp } from '#ui';

/** Below this width the quick bar stands above the menus. */
const NARROW = 1840;
/** Of letters that are read in passing. */
const SIZE = 19.5;

const Use = (place: Place) => (
  <MainButton name="btnUse" text="使用" caption="txtBtn" click={on(NewItemDlg, 'onAct')} {...place}>
    <TimerComp />
  </MainButton>
);

/** Beside the menus and above the quick bar. */
const Offer = () => (
  <Popup title="快捷使用" width={290} height={150} right={330} bottom={screen.width < NARROW ? 320 : 176}>
    <NewItemDlg click2Top={false} canEsc={false} />
    <Item name="cell" left={16} bottom={18} />
    <Txt name="txtName" as="strong" left={96} bottom={66} />
    <Use right={14} bottom={12} width={180} />
  </Popup>
);

/** Between the thumbs, with room for four bubbles at its left: below the fight, and above all that is read there. */
const OfferM = () => (
  <TipFrame width={376} height={62} left={500} bottom={140} blockInput={true}>
    <HudSize />
    <NewItemDlg click2Top={false} canEsc={false} />
    <Item name="cell" size={54} left={9} />
    <Txt name="txtTitle" as="note" size={SIZE} left={74} top={5} />
    <Txt name="txtName" as="strong" size={SIZE} left={74} bottom={5} />
    {/* A guide of its own leads here: there is no room beside it. */}
    <Box name="foot" right={42} width={112} height={56}>
      <Use {...whole} />
    </Box>
    <CloseButton size={36} right={-2} top={3} />
  </TipFrame>
);

export default () => (PlatformManager.isMobileGame ? <OfferM /> : <Offer />);
