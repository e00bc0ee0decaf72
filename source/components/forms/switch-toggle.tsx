import { useState } from 'react';
import { FormSwitch } from './form-switch';

type SwitchToggleProps = { setValue: (value: boolean) => void; 'aria-label'?: string };

/** A switch that keeps its own state, off at first. */
export function SwitchToggle({ setValue, ...name }: SwitchToggleProps) {
  const [isOn, setIsOn] = useState(false);
  const change = (next: boolean) => {
    setValue(next);
    setIsOn(next);
  };
  return <FormSwitch {...name} value={isOn} setValue={change} />;
}
