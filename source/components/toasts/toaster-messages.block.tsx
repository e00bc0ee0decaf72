import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useToaster } from '../../core/toaster/toaster.provider';
import { IS_IOS } from '../../platform/device/device.constants';
import { getHasNotch } from '../frame/use-safe-area-indents';
import { indent } from '../theme/style.constants';
import { Toaster } from './toaster.block';

const CARDS_DRAWN = 3;

/** The first toasts of the queue, as a stack of cards. */
export function ToasterMessages({ hasIndent = true }: { hasIndent?: boolean }) {
  const messages = useToaster((toaster) => toaster.messages);
  const insets = useSafeAreaInsets();
  if (messages.length === 0) return null;

  const topWithoutInset = IS_IOS ? (getHasNotch(insets) ? indent.big : indent.default) : 0;
  const top = hasIndent && insets.top !== 0 ? insets.top - indent.small : topWithoutInset;
  return (
    <View style={[styles.stack, { top: top + indent.large }]}>
      {messages.slice(0, CARDS_DRAWN).map((toast, place) => (
        <Toaster key={toast.unique} toast={toast} place={place} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Extends to the bottom of the window, because Android delivers no gestures to the part of an expanded card that is
  // outside its parent view.
  stack: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 99999999, pointerEvents: 'box-none' },
});
