/*
 * Builds what a player operates by hand: tick box, switch, text field, slider, number stepper and
 * drop-down. Mostly an outer box holds an engine component, which takes the state and the
 * handlers, beside the pictures and texts that show it. What the caller gives as place is spread
 * after the default width and height, so it overrides them, and children come last. Heights ask
 * the platform on each render, which gives fingers more room on a phone. The stepper is put
 * together from the text field and two square buttons.
 */
import { Button, EditBox, type Handler, Slider, Sprite, Toggle } from '#engine';
import { PlatformManager } from '#src/platform/PlatformManager';
import { DropDown } from '#src/ui/DropDown';
import { List } from '#src/ui/List';
import { Box, HBox, type Place, whole } from './box';
import { SecondButton } from './buttons';
import { Scroll } from './lists';
import { color } from './palette';
import { Pic } from './picture';
import { legible, roomFor, Txt } from './text';

/** As low as a finger still finds it. */
const lowest = () => (PlatformManager.isMobileGame ? 46 : 40);
/** Of a field in which one writes or chooses. */
const fieldHeight = () => (PlatformManager.isMobileGame ? 46 : 36);

/**
 * Shared by CheckBox and Switch; the switch leaves out the text, as it has no room for one.
 */
interface CheckProps extends Place {
  text?: string;
  checked?: boolean;
  click?: Handler;
  check?: Handler;
}

/** A box with a tick; its text belongs to it. */
export function CheckBox({ text = '', checked, click, check, children, ...place }: CheckProps) {
  // With a text the width is 26 for the box, 10 for the gap and the room of the words: words that
  // need 80 points make 116. The text starts at 36, the sum of the first two, so these numbers
  // change together. Without a text the width is 44 and the pictures get no `left`.
  return (
    <Box width={text ? 26 + 10 + roomFor(text, legible(16)) : 44} height={lowest()} {...place}>
      <Toggle isChecked={checked} click={click} check={check} />
      <Pic frame="common/check" {...(text && { left: 0 })} />
      <Pic name="Checkmark" frame="common/check-on" {...(text && { left: 0 })} />
      {text && <Txt name="txt" text={text} left={36} color={color.second} />}
      {children}
    </Box>
  );
}

/** On or off. */
export const Switch = ({ checked, click, check, children, ...place }: Omit<CheckProps, 'text'>) => (
  <Box width={58} height={lowest()} {...place}>
    <Toggle isChecked={checked} click={click} check={check} />
    <Pic frame="common/toggle" />
    <Pic frame="common/toggle-knob" x={-14} />
    <Pic name="Checkmark" frame="common/toggle-on">
      <Pic frame="common/toggle-knob-on" x={14} />
    </Pic>
    {children}
  </Box>
);

/**
 * Picked from EditBox, so that names and types follow the engine's component; Partial makes each
 * of them optional here.
 */
interface InputProps
  extends Place,
    Partial<
      Pick<
        EditBox,
        'placeholder' | 'maxLength' | 'digitsOnly' | 'prose' | 'began' | 'changed' | 'ended' | 'enter'
      >
    > {
  /**
   * Goes to the EditBox as its `string`; the text node "Text" gets none from here.
   */
  text?: string;
  /**
   * Counts for a single line only: "center" also changes the role from body to strong. With
   * `lines` the text is always at the left.
   */
  align?: 'left' | 'center';
  /**
   * Has no effect together with `lines`.
   */
  textSize?: number;
  /** Several lines in a high field. */
  lines?: boolean;
}

/** A field to type in. */
export function Input(props: InputProps) {
  const { text, placeholder, maxLength, digitsOnly, prose, began, changed, ended, enter, ...rest } = props;
  // What is left after both steps goes to the outer box, so a new prop that is not a matter of
  // place has to be taken out in one of them.
  const { align = 'left', textSize, lines = false, children, ...place } = rest;
  // The default height is that of one line, so a field with `lines` needs a `height` from its
  // caller. Its text keeps 12 points free on both sides: 152 of the default 176.
  return (
    <Box width={176} height={fieldHeight()} {...place}>
      <Sprite frame="common/edit" />
      <EditBox
        placeholder={placeholder}
        maxLength={maxLength}
        digitsOnly={digitsOnly}
        prose={prose}
        began={began}
        changed={changed}
        ended={ended}
        enter={enter}
        string={text}
        color={color.main}
        focusFrame="common/edit-on"
      />
      {lines ? (
        <Txt name="Text" left={12} right={12} top={8} align="left" />
      ) : (
        <Txt
          name="Text"
          as={align === 'center' ? 'strong' : 'body'}
          size={textSize}
          {...(align === 'left' && { left: 12 })}
        />
      )}
      {children}
    </Box>
  );
}

/** Chooses a value between 0 and 1. */
export const SliderBar = ({
  value = 0,
  slide,
  children,
  ...place
}: Place & { value?: number; slide?: Handler }) => (
  <Box width={196} height={40} {...place}>
    <Slider progress={value} slide={slide} />
    <Pic frame="common/slider" left={0} right={0} height={8} />
    <Pic name="bar" frame="common/slider-fill" fill="horizontal" left={1} right={1} height={6} />
    <Pic name="Handle" frame="common/slider-knob" />
    {children}
  </Box>
);

/**
 * The pressed area is 46 points square on a phone and 36 elsewhere, while the picture stays at 36.
 * The sign chooses four frames: "minus" needs minus, minus-hover, minus-pressed and minus-disabled
 * on the sheet. No click is bound here.
 */
const Step = ({ name, sign }: { name: string; sign: 'plus' | 'minus' }) => (
  <Box name={name} width={fieldHeight()} height={fieldHeight()}>
    <Button
      normal={`common/${sign}`}
      hover={`common/${sign}-hover`}
      pressed={`common/${sign}-pressed`}
      disabled={`common/${sign}-disabled`}
    />
    <Pic name="Background" size={36} />
  </Box>
);

/** "btnReduce", "editBox", "btnAdd", "btnMax". The game's `NumberStepper` goes inside. */
export const Stepper = ({
  max = false,
  text = '1',
  children,
  ...place
}: Place & { max?: boolean; text?: string }) => (
  <HBox gap={5} {...place}>
    <Step name="btnReduce" sign="minus" />
    <Input name="editBox" width={64} align="center" text={text} digitsOnly={true} />
    <Step name="btnAdd" sign="plus" />
    <SecondButton name="btnMax" text="最大" small width={64} active={max} />
    {children}
  </HBox>
);

/** One of several words: `this.refs({ job: DropDown })`, then `job.onSelect = (index) => …`. */
export const Select = ({
  options = [],
  selected = 0,
  children,
  ...place
}: Place & { options?: readonly string[]; selected?: number }) => (
  <Box width={160} height={fieldHeight()} {...place}>
    <Sprite />
    <Button normal="common/edit" hover="common/edit-on" />
    <DropDown options={options} selected={selected} />
    <Txt name="txt" left={14} />
    <Pic frame="common/chevron" angle={-90} color={color.gilt} right={12} />
    <Box name="drop" active={false}>
      <Box name="cover" width={6000} height={6000} blockInput />
      <Box name="box" anchorX={0} anchorY={1}>
        <Pic frame="common/tip" {...whole} />
        <Scroll name="options" left={5} right={5} top={5} bottom={5} columns={1} bar={null}>
          <List />
          <Box height={40}>
            <Pic name="on" frame="common/row-selected" {...whole} />
            <Txt name="txt" left={12} />
          </Box>
        </Scroll>
      </Box>
    </Box>
    {children}
  </Box>
);
