import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';

/** react-native-web's switch needs the thumb colour a second time, for the state in which the switch is on. */
export function Switch(props: SwitchProps) {
  return <BrowserSwitch {...props} {...{ activeThumbColor: props.thumbColor }} />;
}
