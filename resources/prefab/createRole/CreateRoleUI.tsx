/*
 * Lays out character creation over a landscape: two figures to choose the sex, toggles for the
 * job, a description plate, and the name with a random button. The two toggle groups report
 * changes to the dialog, and the start button asks it to create the role. Invitation code and
 * countdown share one place above that button.
 */
import { on, Toggle, ToggleGroup } from '#engine';
import { CreateRoleDlg } from '#src/boot/role/CreateRoleDlg';
import { BigScreen } from '#src/boot/zone/BigScreen';
import {
  Box,
  color,
  type Enamel,
  HBox,
  HudPlate,
  Input,
  legibleOnHud,
  Medal,
  Pic,
  type Place,
  Rich,
  Txt,
  VBox,
  whole,
} from '#theme';
import { TimerComp } from '#ui';
import { ErrorNote, Landscape, StartButton } from '../../pieces/beforeGame';

/**
 * The caller's place is spread last, so it can override the default size. The nodes Background and
 * Checkmark are the two states of the toggle; the medal and text lie above both.
 */
const Job = ({ text, icon, enamel, ...place }: Place & { text: string; icon: string; enamel: Enamel }) => (
  <Box width={230} height={104} {...place}>
    <Toggle normal="common/hud" swaps={true} />
    <Pic name="Background" {...whole} />
    <Pic name="Checkmark" frame="common/row-on" {...whole} />
    <Pic frame={`common/medal-${enamel}-big`} size={76} left={16}>
      <Pic frame={icon} size={48} />
    </Pic>
    <Txt as="title" size={36} text={text} left={112} />
  </Box>
);

/** Over a figure: whoever presses it chooses it. */
const Sex = ({ text, ...place }: Place & { text: string }) => (
  <Box width={290} height={600} {...place}>
    <Toggle />
    <Pic name="Background" frame="common/medal-lacquer" size={56} bottom={38}>
      <Txt as="headline" text={text} />
    </Pic>
    <Pic name="Checkmark" frame="common/medal-cinnabar" size={60} bottom={36}>
      <Txt as="headline" size={27} text={text} color={color.main} />
    </Pic>
  </Box>
);

/**
 * Stage positions count from its bottom edge, as anchorY is 0. The press areas are 600 high and
 * centred at 310, so they cover 10 to 610, starting where the figures stand. Toggle1 lies over
 * img1 on the right and Toggle2 over img0 on the left, so toggle order and figure order run
 * opposite ways. Both groups use the names Toggle1 and Toggle2, so search within the group. The
 * empty node of width 56 balances the random button in the row above and keeps the two inputs
 * aligned.
 */
export default () => (
  <Box blockInput={true} {...whole}>
    <CreateRoleDlg userNameData="names.bin" />
    <Landscape title={false} />
    <Pic frame="common/white" color={color.ink} opacity={36} {...whole} />
    <Box name="ui">
      <BigScreen />
      <Box name="stage" x={-30} anchorY={0} width={900} height={620} bottom={206}>
        <Pic frame="common/shadow-round" width={860} height={110} y={40} opacity={200} />
        <Box name="figures">
          <Pic name="img0" frame="createRole/createRole_role0_0" anchorY={0} x={-185} y={10} />
          <Pic name="img1" frame="createRole/createRole_role0_1" anchorY={0} x={185} y={10} />
        </Box>
        <Box name="sexGroup" y={310}>
          <ToggleGroup check={on(CreateRoleDlg, 'onSelectGender')} />
          <Sex name="Toggle1" text="男" x={185} />
          <Sex name="Toggle2" text="女" x={-185} />
        </Box>
      </Box>
      <VBox name="jobToggle" left={40} gap={18}>
        <ToggleGroup check={on(CreateRoleDlg, 'onSelectJob')} />
        <Job name="Toggle1" text="战士" icon="createRole/activity-arena" enamel="cinnabar" />
        <Job name="Toggle2" text="法师" icon="createRole/skill-meteor" enamel="plum" />
      </VBox>
      <HudPlate width={300} height={430} right={40}>
        <Pic name="imgJob" frame="createRole/createRole_desc0" />
      </HudPlate>
      <VBox bottom={30} gap={12} across="center">
        <HBox gap={10} height={56}>
          <Txt as="strong" size={20} outline text="角色名" color={color.second} />
          <Input
            name="inputName"
            width={280}
            height={56}
            align="center"
            textSize={20}
            placeholder="请输入角色名"
            maxLength={7}
            began={on(CreateRoleDlg, 'onTouch')}
          />
          <Medal
            name="btnRandom"
            size={56}
            enamel="amber"
            icon="createRole/menu-refresh"
            click={on(CreateRoleDlg, 'onRandomName')}
          />
        </HBox>
        {/* Whoever needs a code has as long as he likes. Their room stays: nothing may move away under a finger. */}
        <Box width={460} height={56}>
          <HBox name="nodeCode" gap={10} height={56}>
            <Txt as="strong" size={20} outline text="邀请码" color={color.second} />
            <Input
              name="inputCode"
              width={280}
              height={56}
              align="center"
              textSize={20}
              placeholder="请输入邀请码"
              maxLength={16}
            />
            <node width={56} />
          </HBox>
          <HudPlate name="txt_time" flow="row" padding={[4, 24]}>
            <TimerComp />
            <Rich as="strong" size={legibleOnHud(16)} />
          </HudPlate>
        </Box>
        <StartButton name="btnStart" text="踏入九州" click={on(CreateRoleDlg, 'onCreateRole')} />
      </VBox>
      <ErrorNote />
    </Box>
  </Box>
);
