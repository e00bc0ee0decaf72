import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { keyboard } from '../../platform/keyboard/keyboard';

/** While the condition holds and no other screen covers this one, nothing makes way for the keyboard. */
export function useDisableKeyboardController(condition: boolean) {
  const isFocused = useIsScreenFocused();
  keyboard.useSwitchedOff(condition && isFocused);
}
