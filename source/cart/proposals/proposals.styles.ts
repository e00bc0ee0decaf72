import { StyleSheet } from 'react-native';
import { darkTone, indent, lightTone, SHADOW_CONFIG } from '../../components/theme/style.constants';
import { createStyle, useColorValue } from '../../components/theme/theme.provider';

export const PICTURE_SIZE = 150;

const card = {
  width: 160,
  height: 208,
  padding: 5,
  borderRadius: indent.small,
  ...SHADOW_CONFIG.activeCardShadow,
} as const;

const frames = StyleSheet.create({
  LIGHT: { ...card, backgroundColor: lightTone.block },
  DARK: { ...card, backgroundColor: darkTone.block },
});

/** The frame of every card in a row of recommendations. */
export const useCardFrame = () => useColorValue(frames.LIGHT, frames.DARK);

/** The styles of the rows of recommendations, and of the placeholder that is shown while they load. */
export const useRowStyles = createStyle(({ tone }) => ({
  area: {
    gap: indent.extraLarge,
    paddingVertical: indent.default,
    borderTopWidth: 1,
    borderColor: tone.rule,
    backgroundColor: tone.page,
  },
  row: { gap: indent.medial },
  heading: { paddingHorizontal: indent.default },
  // The cards' shadows need some space, or the scroll view would cut them off.
  cards: { gap: indent.medial, paddingHorizontal: indent.default, paddingVertical: indent.small },
}));
