import type { ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { logos } from '../components/icons/logos';
import { indent } from '../components/theme/style.constants';
import { BlackFridayBackground } from './bf2024/black-friday-background';
import shoe from './bf2024/black-friday-shoe.webp';
import { FlexibleDrawing } from './bf2024/flexible-drawing';

/**
 * The background of the sale's two cards (the invitation and the countdown), with the card's content in the middle.
 * Logo and shoe fill the remaining space, if there is any.
 */
export const CardFrame = ({ children }: { children: ReactNode }) => (
  <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.card}>
    <BlackFridayBackground />
    <View style={styles.room}>
      <View style={styles.logo}>
        <FlexibleDrawing drawing={logos.zelvoraLogoClean} />
      </View>
    </View>
    {children}
    <View style={styles.room}>
      <Animated.Image source={shoe} resizeMode="contain" fadeDuration={0} style={[styles.shoe, moves.runIn]} />
    </View>
  </Pressable>
);

const moves = css.create({
  runIn: {
    animationName: {
      from: { opacity: 0, transform: [{ translateX: -80 }] },
      to: { opacity: 1, transform: [{ translateX: 0 }] },
    },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
  },
});

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: indent.medial,
    borderRadius: indent.doubleMiddle,
    overflow: 'hidden',
  },
  // The spaces above and below the content are equally high, which keeps the content in the middle.
  room: { flex: 1, alignSelf: 'stretch' },
  logo: { position: 'absolute', top: '30%', bottom: '30%', left: '30%', right: '30%' },
  shoe: { position: 'absolute', top: '13%', left: '7%', width: '86%', height: '83%' },
});
