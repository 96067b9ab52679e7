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

/** Between the thumbs it takes no more room than the chat below it: the fight is seen. */
const OfferM = () => (
  <TipFrame width={424} height={74} bottom={22} blockInput={true}>
    <HudSize />
    <NewItemDlg click2Top={false} canEsc={false} />
    <Item name="cell" size={56} left={9} />
    <Txt name="txtTitle" as="note" size={SIZE} left={76} top={9} />
    <Txt name="txtName" as="strong" size={SIZE} left={76} bottom={9} />
    {/* A guide of its own leads here: there is no room beside it. */}
    <Box name="foot" right={54} width={132} height={56}>
      <Use {...whole} />
    </Box>
    <CloseButton size={36} right={0} top={9} />
  </TipFrame>
);

export default () => (PlatformManager.isMobileGame ? <OfferM /> : <Offer />);
