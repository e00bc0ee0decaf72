import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native';

/** Lets the change of layout that the callback causes glide instead of jump. */
function animateNextLayout(change: () => void, preset: LayoutAnimationConfig = LayoutAnimation.Presets.linear) {
  LayoutAnimation.configureNext(preset);
  change();
}

export const useLayoutAnimation = () => ({ animateNextLayout });
