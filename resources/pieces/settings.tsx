import { SettingSlider } from '#src/settings/SettingSlider';
import { SettingToggle } from '#src/settings/SettingToggle';
import { Box, CheckBox, color, HBox, type Place, SliderBar, Switch, Txt } from '#theme';

interface SettingProps extends Place {
  /** One of `UserConfigConst`. */
  setting?: string;
  fallback?: 0 | 1;
  refusal?: () => string;
  /** Kept at once, outside of the settings' own window. */
  saves?: boolean;
}

/** A setting with a box to tick. */
export const SettingCheck = ({
  setting = '',
  fallback,
  refusal,
  saves,
  children,
  ...check
}: SettingProps & { text: string }) => (
  <CheckBox {...check}>
    <SettingToggle setting={setting} fallback={fallback} refusal={refusal} saves={saves} />
    {children}
  </CheckBox>
);

export const SettingSwitch = ({ setting = '', fallback, ...place }: SettingProps) => (
  <Switch {...place}>
    <SettingToggle setting={setting} fallback={fallback} />
  </Switch>
);

interface NumberProps extends Place {
  setting: string;
  most?: number;
  text: string;
  /** How much of the width the text has. */
  textWidth: number;
}

/** A setting with a slider. What switches it stands before it as a child. */
export const SettingNumber = ({
  setting,
  most,
  text,
  textWidth,
  width = 0,
  children,
  ...place
}: NumberProps) => (
  <Box width={width} height={44} {...place}>
    <SettingSlider setting={setting} most={most} text={text} />
    <HBox left={children ? -9 : 0} gap={1}>
      {children}
      <Txt name="label" width={textWidth} align="left" color={color.second} />
    </HBox>
    <SliderBar name="slider" right={16} width={width - textWidth - (children ? 100 : 40)} />
  </Box>
);
