import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';

/** The browser's switch wants the colour of its thumb once more for when it is on. */
export function Switch(props: SwitchProps) {
  return <BrowserSwitch {...props} {...{ activeThumbColor: props.thumbColor }} />;
}
