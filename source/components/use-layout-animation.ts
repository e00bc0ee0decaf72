import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';

/** Animates the layout change that the callback causes. */
function animateNextLayout(change: () => void, preset: LayoutAnimationConfig = LayoutAnimation.Presets.linear) {
  LayoutAnimation.configureNext(preset);
  change();
}

export const useLayoutAnimation = () => ({ animateNextLayout });
