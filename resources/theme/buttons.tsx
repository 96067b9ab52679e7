import { Button, type Handler, Sprite } from '#engine';
import { PlatformManager } from '#src/platform/PlatformManager';
import { Claim } from '#src/ui/Claim';
import { Box, type Place } from './box';
import { RedDot, Stamp } from './marks';
import { color } from './palette';
import { Pic } from './picture';
import { roomFor, Txt } from './text';

export interface ButtonProps extends Place {
  text?: string;
  /** 92 by 36, for rows. */
  small?: boolean;
  click?: Handler;
  /** False: grey, and no click. */
  enabled?: boolean;
  /** The name of the caption. */
  caption?: string;
}

/** On a phone the same in rows, where nothing but the button itself takes the press. */
const heightOf = (small = false) => {
  const phone = PlatformManager.isMobileGame;
  return small ? (phone ? 46 : 36) : phone ? 50 : 44;
};

const button = (frame: string) => {
  const TextButton = ({
    text = '',
    small,
    click,
    enabled,
    caption = 'txt',
    children,
    ...place
  }: ButtonProps) => (
    <Box
      width={Math.max(small ? 92 : 132, roomFor(text, small ? 16 : 18) + (small ? 24 : 36))}
      height={heightOf(small)}
      {...place}
    >
      <Sprite />
      <Button
        normal={`common/${frame}`}
        hover={`common/${frame}-hover`}
        pressed={`common/${frame}-pressed`}
        disabled="common/button-disabled"
        disabledColor={color.buttonOff}
        interactable={enabled}
        click={click}
      />
      <Txt name={caption} as={small ? 'button-small' : 'button'} text={text} />
      {children}
    </Box>
  );
  return TextButton;
};

/** The one main action of a group. */
export const MainButton = button('button-1');
export const SecondButton = button('button-2');

/**
 * Takes the reward of a row: `refs({ claim: Claim })`, then `claim.show(status)`. Once it was claimed a stamp stands there.
 */
export const ClaimButton = ({
  click,
  small,
  width = small ? 104 : 132,
  children,
  ...place
}: Place & { click?: Handler; small?: boolean }) => (
  <Box width={width} height={50} {...place}>
    <Claim />
    <MainButton name="btn" text="领取" small={small} width={width} click={click}>
      <RedDot />
    </MainButton>
    <Stamp name="done" active={false} />
    {children}
  </Box>
);

/** Stands in the upper right corner of a window; its base class closes the window by it. */
export function CloseButton({ size = 42, click, ...place }: Place & { size?: number; click?: Handler }) {
  // Fingers find more than they see.
  const margin = 56 - size;
  return (
    <Box name="btnClose" width={56} height={56} right={10 - margin / 2} top={10 - margin / 2} {...place}>
      <Button normal="common/close" hover="common/close-hover" pressed="common/close-pressed" click={click} />
      <Pic name="Background" size={size} />
    </Box>
  );
}
