import { Switch as PhoneSwitch, type SwitchProps } from 'react-native';
import { isTouchIgnored } from '../taps/second-tap';

/**
 * The phone's switch changes at every touch, even an ignored one. If its new value isn't passed on, it changes back.
 */
export const Switch = ({ onValueChange, ...props }: SwitchProps) => (
  <PhoneSwitch {...props} onValueChange={(value) => (isTouchIgnored() ? undefined : onValueChange?.(value))} />
);
