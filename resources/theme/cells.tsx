/**
 * Things, skills and money. A part that is given is there, though perhaps hidden: `count=""`,
 * `selected={false}`; what is left out costs nothing.
 */
import { Button, Grip, type Handler, Mask } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { RaisedFloor } from '#src/ui/RaisedFloor';
import type { Enamel } from '../images/svg';
import { Box, type BoxProps, HBox, type Place, sort, whole } from './box';
import { Panel } from './frames';
import { RedDot } from './marks';
import { color } from './palette';
import { framed, Pic, PicButton } from './picture';
import { legibleOnHud, Txt } from './text';

export interface CellProps extends Place {
  /** 64; in bags 60, worn equipment 66, gems 48. */
  size?: number;
  /** 0 to 8; without it the cell is an empty one. */
  quality?: number;
  /** Of the sheet "items", or "sheet/icon". */
  icon?: string;
  count?: string | number;
  level?: string;
  /** Stands in the empty place: what belongs there. */
  hint?: string;
  locked?: boolean;
  selected?: boolean;
  dot?: boolean;
  /** Not owned: only a shadow of the icon. */
  faint?: boolean;
}

/** "bg", "icon", "txtNum", "txtLv", "lock", "selectBg", "redPoint". */
export function Cell(props: CellProps) {
  const {
    size = 64,
    quality,
    icon,
    count,
    level,
    hint,
    locked,
    selected,
    dot,
    faint,
    children,
    ...place
  } = props;
  const sized = (part: number) => Math.round(size * part);
  return (
    <Box width={size} height={size} {...place}>
      <Pic name="bg" frame={`common/cell${quality === undefined ? '' : `-${quality}`}`} {...whole} />
      {hint && <Txt name="txtHint" as="note" size={14} color={color.muted} text={hint} bottom={5} />}
      {icon !== undefined && (
        <Pic name="icon" frame={framed('items/', icon)} size={sized(0.78)} opacity={faint ? 72 : 255} />
      )}
      {locked !== undefined && <Pic name="lock" frame="common/cell-lock" active={locked} {...whole} />}
      {count !== undefined && <Txt name="txtNum" as="count" text={count} right={5} bottom={3} />}
      {level !== undefined && (
        <Txt name="txtLv" as="count" color={color.notice} text={level} left={5} top={3} />
      )}
      {selected !== undefined && (
        <Pic
          name="selectBg"
          frame="common/cell-selected"
          active={selected}
          left={-6}
          right={-6}
          top={-6}
          bottom={-6}
        />
      )}
      {dot !== undefined && <RedDot name="redPoint" active={dot} />}
      {children}
    </Box>
  );
}

interface SkillProps extends Place {
  /** 58 in the quick bar, 32 for a state. */
  size?: number;
  enamel?: Enamel;
  /** Of the sheet "icons" after "skill-", or "sheet/icon". */
  icon?: string;
  /** The key that casts it, in "txtKey". */
  hotkey?: string;
  count?: string | number;
  /** The part of the cool-down that is left, and its seconds in "txtCd". */
  cooling?: number;
  seconds?: string | number;
}

/** A skill in its square of enamel, or a state. */
export function SkillCell(props: SkillProps) {
  const { size = 58, enamel = 'lacquer', icon, hotkey, count, cooling, seconds, children, ...place } = props;
  return (
    <Box width={size} height={size} {...place}>
      <Pic name="bg" frame={`common/skill-${enamel}`} {...whole} />
      {icon !== undefined && (
        <Pic name="icon" frame={framed('icons/skill-', icon)} size={Math.round(size * 0.78)} />
      )}
      {cooling !== undefined && (
        <Pic
          name="cd"
          frame="common/white"
          color={color.shade}
          opacity={184}
          fill="radial"
          fillRange={cooling}
          left={3}
          right={3}
          top={3}
          bottom={3}
        />
      )}
      {seconds !== undefined && <Txt name="txtCd" as="strong" size={22} outline text={seconds} />}
      {hotkey !== undefined && <Txt name="txtKey" as="count" text={hotkey} left={6} top={4} />}
      {count !== undefined && <Txt name="txtNum" as="count" text={count} right={6} bottom={4} />}
      {children}
    </Box>
  );
}

interface MedalProps extends Place {
  /** 62 in the row of activities. */
  size?: number;
  enamel?: Enamel;
  /** Of the sheet "icons" after "activity-", or "sheet/icon". */
  icon?: string;
  /** Below it, in "txt". */
  text?: string;
  click?: Handler;
}

/** A round sign of an activity or a feature. */
export function Medal({ size = 62, enamel = 'cinnabar', icon, text, click, children, ...place }: MedalProps) {
  const frame = `common/medal-${enamel}${size > 70 ? '-big' : ''}`;
  return (
    <PicButton frame={frame} size={size} click={click} {...place}>
      {icon !== undefined && (
        <Pic name="icon" frame={framed('icons/activity-', icon)} size={Math.round(size * 0.64)} />
      )}
      {text !== undefined && (
        <Txt name="txt" as="strong" size={legibleOnHud(15)} outline text={text} y={-size / 2 - 9}>
          <Grip />
        </Txt>
      )}
      <RedDot right={-3} top={-3} />
      {children}
    </PicButton>
  );
}

/** The pictures of money, on the sheet "common". */
export const money = {
  yuanbao: 'common/pub_yuanbao_small',
  zuanshi: 'common/pub_zuanshi_small',
  rongyu: 'common/pub_rongyu_small',
  coin: 'common/coin-small',
  jade: 'common/jade-small',
} as const;
export type Money = keyof typeof money;

/** How much the player owns of a money, in "txt" or under another name. */
export const Currency = ({
  kind = 'yuanbao',
  text = '0',
  value = 'txt',
  children,
  ...place
}: Place & { kind?: Money; text?: string; value?: string }) => (
  <Box width={158} height={32} {...place}>
    <Pic frame="common/edit" {...whole} />
    <Pic name="icon" frame={money[kind]} size={26} left={6} />
    <Txt name={value} as="strong" text={text} right={12} />
    {children}
  </Box>
);

/**
 * A word, and beside it what it names: the text "value", or what stands inside. `money` names the picture of a currency
 * that code chooses. With the same `room` for their words, fields stand in line below each other.
 */
export const Field = ({
  label,
  value,
  money: picture,
  room,
  children,
  ...place
}: Omit<BoxProps, 'flow'> & { label: string; value?: string; money?: string; room?: number }) => (
  <HBox {...place}>
    <Txt text={label} color={color.second} width={room} />
    {picture && <Pic name={picture} frame={money.yuanbao} size={26} />}
    {value && <Txt name={value} as="strong" size={18} />}
    {children}
  </HBox>
);

/** A value of a fighter: icon, name and number in one line. The number is "txt", or has a name of its own. */
export const Attribute = ({
  icon,
  label,
  text = '0',
  value = 'txt',
  children,
  ...place
}: Place & { icon?: string; label: string; text?: string; value?: string }) => (
  <Box width={260} height={29} {...place}>
    {icon && <Pic frame={framed('icons/attr-', icon)} size={22} left={3} />}
    <Txt text={label} color={color.second} left={icon ? 32 : 4} />
    <Txt name={value} as="strong" text={text} right={14} />
    {children}
  </Box>
);

/** What a step brings, one value in a line: "txtName", "txtNow", the "arrow" and, in green, "txtNext". */
export const NowNext = ({
  label = '',
  now = '',
  next = '',
  width = 330,
  children,
  ...place
}: Place & { label?: string; now?: string | number; next?: string | number }) => (
  <Box width={width} height={30} {...place}>
    <Txt name="txtName" text={label} color={color.second} left={4} />
    <Txt name="txtNow" as="strong" text={now} left={Math.round(width * 0.32)} />
    <Pic name="arrow" frame="common/chevron" color={color.gilt} left={Math.round(width * 0.63)} />
    <Txt name="txtNext" as="strong" text={next} color={color.good} left={Math.round(width * 0.72)} />
    {children}
  </Box>
);

/** A player's face "icon" in its ring, with the level in "txtLv". */
export const Avatar = ({
  size = 72,
  icon = 'people/face-0',
  level,
  children,
  ...place
}: Place & { size?: number; icon?: string; level?: string | number }) => (
  <Box width={size} height={size} {...place}>
    <Pic frame="common/disc" color={color.well} size={Math.round(size * 0.9)} />
    <Pic name="icon" frame={icon} size={Math.round(size * 0.86)} />
    <Pic name="frame" frame="common/portrait-ring" size={size} />
    {level !== undefined && (
      <Pic frame="common/level-plate" size={Math.max(30, Math.round(size * 0.36))} left={-6} bottom={-6}>
        <Txt name="txtLv" as="count" text={level} />
      </Pic>
    )}
    {children}
  </Box>
);

/**
 * Floor and light for a figure: `<Stage><UserModelComp /></Stage>`, which stands on the node "model" and never rises above
 * the stage. Several `figures` bring their own nodes. `low`: nothing stands below the floor.
 */
export function Stage({ figures, low, children, ...box }: BoxProps & { figures?: Child; low?: boolean }) {
  const [figure, others] = sort(children);
  return (
    <Panel width={390} height={440} {...box}>
      <Box left={0} right={0} top={0} bottom={low ? -36 : 0}>
        {!low && <RaisedFloor />}
        <Box {...whole}>
          <Mask />
          <Pic frame="windows/gate" size={low ? 212 : undefined} bottom={60} />
        </Box>
        <Pic name="stage-floor" frame="windows/stage-floor" bottom={44} />
        {figures ?? (
          <Box name="model" bottom={78}>
            {figure}
          </Box>
        )}
      </Box>
      {others}
    </Panel>
  );
}

/** To the next of what one looks at, or `back`: at the edges of its stage, to be seen over whatever stands there. */
export const Arrow = ({ back, click, ...place }: Place & { back?: boolean; click?: Handler }) => (
  <Box width={56} height={80} {...(back ? { left: 4 } : { right: 4 })} {...place}>
    <Button click={click} />
    <Pic frame="common/disc" color={color.ink} opacity={170} size={44} />
    <Pic frame="common/chevron" angle={back ? 180 : 0} color={color.gilt} size={28} x={back ? -2 : 2} />
  </Box>
);

/** Light behind what somebody gets, in the same place as that. */
export const Shine = ({ size = 300, ...place }: Place & { size?: number }) => (
  <Pic frame="light/shine" size={size} {...place} />
);

interface IconButtonProps extends Place {
  /** Of the sheet "icons" after "menu-", or "sheet/icon". */
  icon?: string;
  size?: number;
  /** Below it, in "txt". */
  text?: string;
  click?: Handler;
}

/** An icon that can be pressed. However small it is, fingers have 56 points for it. */
export function IconButton({ icon, size = 42, text, click, children, ...place }: IconButtonProps) {
  const area = Math.max(56, size);
  const edge = (area - size) / 2;
  return (
    <Box width={area} height={area} {...place}>
      <Button click={click} />
      <Pic name="icon" frame={framed('icons/menu-', icon)} size={size} />
      {text !== undefined && <Txt name="txt" as="strong" size={15} outline text={text} y={-size / 2 - 8} />}
      <RedDot right={edge - 3} top={edge - 3} />
      {children}
    </Box>
  );
}
