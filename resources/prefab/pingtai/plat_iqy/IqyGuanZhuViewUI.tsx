/*
 * Puts one reward cell, a shine behind it and a join button on the shared rewards page.
 * IqyGuanZhuView is passed in as the view and handles the click.
 */
import { on } from '#engine';
import { IqyGuanZhuView } from '#src/portals/FollowDlg';
import { Item, MainButton, Panel, Shine, Txt, whole } from '#theme';
import { RewardsPage } from '../../../pieces/rewards';

export default () => (
  <RewardsPage view={<IqyGuanZhuView />}>
    <Panel {...whole}>
      <Shine y={30} />
      <Item name="cell" size={104} y={30} />
      <Txt as="section" text="加入玩家Q群，领取专属礼包码" y={-90} />
      <MainButton name="goBtn" text="加入QQ群" right={24} bottom={24} click={on(IqyGuanZhuView, 'onJoin')} />
    </Panel>
  </RewardsPage>
);
