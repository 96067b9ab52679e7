/*
 * Fills the shared ladder page for `ZhuanShengView` with nine stars, the model and the level.
 */
import { Button, on } from '#engine';
import { ZhuanShengView } from '#src/growth/body/ZhuanShengView';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, Rich, Txt } from '#theme';
import { LadderPage } from '../../pieces/growth';

/**
 * The button belongs to the whole strip, so a press beside the text counts too.
 */
const Privilege = () => (
  <Box name="privilege" left={0} right={0} bottom={0} height={50}>
    <Button click={on(ZhuanShengView, 'onPrivilege')} />
    <Rich name="txtPrivilege" as="note" />
  </Box>
);

/**
 * The strip goes in as the note, without a `noteHeight`.
 */
export default () => (
  <LadderPage
    view={<ZhuanShengView />}
    title="转生属性"
    action="转生"
    rise={on(ZhuanShengView, 'onRise')}
    stars={9}
    note={<Privilege />}
  >
    <UserModelComp />
    <Txt name="txtLevel" as="title" top={14} />
  </LadderPage>
);
