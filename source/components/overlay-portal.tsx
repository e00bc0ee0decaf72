import { StyleSheet, View } from 'react-native';
import { MAIN_HOST, PortalHost } from './portal';
import { ToasterMessages } from './toaster-messages.block';

/** What floats above all screens: sheets, and above them the toasts. Where nothing is drawn, touches go through. */
export function OverlayPortal() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay]}>
      <PortalHost name={MAIN_HOST} />
      <ToasterMessages />
    </View>
  );
}

const styles = StyleSheet.create({
  // Clipped, or a browser would let the page scroll to a card or a sheet that is on its way out.
  overlay: { zIndex: 100, overflow: 'hidden', pointerEvents: 'box-none' },
});
