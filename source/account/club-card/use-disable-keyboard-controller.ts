import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { keyboard } from '../../platform/keyboard/keyboard';

/** While `condition` is true and no other screen covers this one, nothing moves to make room for the keyboard. */
export function useDisableKeyboardController(condition: boolean) {
  const isFocused = useIsScreenFocused();
  keyboard.useSwitchedOff(condition && isFocused);
}
