import { on } from '#engine';
import { PlatformManager } from '#src/platform/PlatformManager';
import { MapDlg } from '#src/play/MapDlg';
import { Box, color, Footer, MainButton, Panel, Pic, SecondButton, Txt, Window } from '#theme';

/** On a phone the window is low, and the map in it fills it from side to side. */
const width = () => (PlatformManager.isMobileGame ? 840 : 1000);

/** The signs are patterns: the map gets copies of them. */
export default () => (
  <Window title="地图" width={width()} height={720}>
    <MapDlg />
    <Panel left={24} right={24} top={80} bottom={86} />
    <Box name="scroll" left={32} right={32} top={88} bottom={94}>
      <Pic name="imgMap">
        <Pic name="imgNpc" active={false} frame="common/medal-jade" size={28}>
          <Pic frame="icons/activity-lanterns" size={18} />
        </Pic>
        <Pic name="imgChunsong" active={false} frame="common/medal-indigo" size={28}>
          <Pic frame="icons/skill-teleport" size={18} />
        </Pic>
        <Pic name="imgTeam" active={false} frame="common/disc" color={color.good} size={12} />
        <Pic name="imgRoad" active={false} frame="common/disc" color={color.notice} size={7} />
        <Box name="bossNode" active={false}>
          <Pic frame="common/medal-cinnabar" size={28} />
          <Pic name="icon_boss" frame="icons/activity-boss" size={17} />
          <Txt name="txt_bossname" as="count" size={17} y={23} />
        </Box>
        <Box name="chunsongNode" active={false}>
          <Txt name="txt_chuansong" as="count" size={17} />
        </Box>
        <Box name="pointNode" active={false}>
          <Txt name="txt_point" as="count" color={color.notice} />
        </Box>
        <Pic name="imgPlayer" frame="common/arrow-up" width={30} height={24} />
      </Pic>
    </Box>
    <Footer>
      <Txt name="txtMapName" as="strong" left={0} />
      <SecondButton name="btn_suiji" text="随机传送" click={on(MapDlg, 'onRandom')} />
      <SecondButton name="btn_huicheng" text="回城" click={on(MapDlg, 'onHome')} />
      <SecondButton name="btn_huixue" text="疗伤" click={on(MapDlg, 'onHealer')} />
      <MainButton name="btn_huishou" text="装备回收" click={on(MapDlg, 'onRecycler')} />
    </Footer>
  </Window>
);
