/** Friend and foe in the main interface. */
import { Button, on } from '#engine';
import { SelfState } from '#src/hud/SelfState';
import { EnemyBox } from '#src/hud/targets/EnemyBox';
import { TargetListComp } from '#src/hud/targets/TargetListComp';
import { TargetListItem } from '#src/hud/targets/TargetListItem';
import { PKModeList, PKModeListItem } from '#src/play/PKModeList';
import {
  Bar,
  Box,
  type BoxProps,
  Caption,
  color,
  HudMenu,
  legibleOnHud,
  Medal,
  Pic,
  type Place,
  Row,
  Scroll,
  TopTabs,
  Txt,
  whole,
} from '#theme';
import { List, TOUCH_TYPE, TouchSize } from '#ui';
import { Buffs } from './buffs';

/** The enemies around the player: players, or monsters. */
export const EnemyList = ({ children, ...place }: BoxProps) => (
  <HudMenu width={264} height={330} {...place}>
    <TargetListComp />
    <TopTabs name="tab" tabs={['玩家', '怪物']} tabWidth={100} top={10} />
    <Scroll name="listComp" left={12} right={12} top={56} bottom={12} gap={5} columns={1} bar={null}>
      <List />
      <Row height={52} selectable>
        <TargetListItem />
        <Pic name="imgHead" frame="mainui/activity-boss" size={30} left={9} />
        <Txt name="txtName" as="note" left={46} top={6} />
        {/* Names may take the whole line. */}
        <Txt name="txtLv" as="note" size={14} color={color.notice} right={10} bottom={3} />
        <Bar name="barHp" tone="red" height={14} left={46} right={70} bottom={8} />
        <Txt name="txtHp" as="count" size={13} right={90} bottom={7} />
      </Row>
    </Scroll>
    <Txt name="txt_tips" color={color.muted} />
    {children}
  </HudMenu>
);

/** The attack modes that the map allows. */
export const AttackModes = ({ children, ...place }: Place) => (
  <HudMenu flow="column" gap={0} padding={8} {...place}>
    <PKModeList />
    <Scroll name="listComp" width={317} bar={null}>
      <List />
      <Row width={317} height={32} selectable>
        <PKModeListItem />
        <Txt name="txtMode" as="strong" size={15} left={12} />
        <Txt name="txtName" as="note" left={58} />
      </Row>
    </Scroll>
    {children}
  </HudMenu>
);

const EnemyButton = ({ size, x }: { size: number; x?: number }) => (
  <Medal size={size} enamel="lacquer" icon="mainui/menu-search" x={x} click={on(EnemyBox, 'onToggle')}>
    <Caption text="目标" y={-9 - size / 2} grip />
  </Medal>
);

/** A button so far from the middle, and the list of enemies that it opens at the edge of the screen. */
export const Enemies = ({ x, ...place }: Place & { x: number }) => (
  <Box height={56} left={0} right={0} {...place}>
    <EnemyBox />
    <EnemyButton size={46} x={x} />
    <EnemyList name="targetListNode" active={false} right={12} bottom={55} height={240} />
  </Box>
);

/** For fingers the list opens at the other hand, so far from the left and the top: the skills can still be pressed. */
export const EnemiesM = ({ list: [left, top], ...place }: Place & { list: readonly [number, number] }) => (
  <Box {...whole}>
    <EnemyBox />
    <Box width={56} height={56} {...place}>
      <EnemyButton size={56} />
    </Box>
    <EnemyList name="targetListNode" active={false} left={left} top={top} width={230} height={242}>
      <TouchSize by={1.25} />
    </EnemyList>
  </Box>
);

/** Whom the player attacks, on the edge of his portrait, with the list of modes below; and what lasts on him. */
export const State = (place: Place) => (
  <Box width={290} height={44} {...place}>
    <SelfState />
    <Box name="pkmodel_btn" left={0} width={56} height={44}>
      <Button click={on(SelfState, 'onMode')} />
      <Pic frame="common/hud" height={28} left={0} right={0} />
      <Txt name="txt" as="strong" size={legibleOnHud(15)} />
    </Box>
    <Box name="buffs" left={90} top={40} width={200} height={32}>
      <Button click={on(SelfState, 'onBuffs')} />
      <Buffs left={0} right={0} touch={TOUCH_TYPE.longPress} />
    </Box>
    <AttackModes name="pkModeList" left={0} top={46}>
      <TouchSize by={1.7} />
    </AttackModes>
  </Box>
);
