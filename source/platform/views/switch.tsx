import { Switch as PhoneSwitch, type SwitchProps } from 'react-native';
import { isTouchIgnored } from '../taps/second-tap';

/** The phone's switch turns under each finger. If nobody takes its new value, it turns back. */
export const Switch = ({ onValueChange, ...props }: SwitchProps) => (
  <PhoneSwitch {...props} onValueChange={(value) => (isTouchIgnored() ? undefined : onValueChange?.(value))} />
);
