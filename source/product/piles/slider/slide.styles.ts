import { StyleSheet } from 'react-native';
import { darkTone, font, indent, lightTone } from '../../../components/theme/style.constants';
import { SLIDER_CARD_HEIGHT, SLIDER_CARD_IMAGE_SIZE } from '../slider.constants';

/** The styles that the slider's product cards share with the closing card, which follows the last product. */
export const slideStyles = StyleSheet.create({
  card: {
    width: SLIDER_CARD_IMAGE_SIZE,
    height: SLIDER_CARD_HEIGHT,
    borderRadius: indent.small,
    backgroundColor: lightTone.block,
  },
  cardDARK: { backgroundColor: darkTone.block },
  button: { marginHorizontal: indent.doubleMiddle, marginBottom: indent.default },
  buttonText: { fontSize: font.bigFont },
});
