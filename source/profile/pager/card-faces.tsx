import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { Icon } from '../../components/icons/icon';
import { logos } from '../../components/icons/logos';
import { color, indent, SHADOW_CONFIG } from '../../components/theme/style.constants';
import { DC_HEIGHT, DC_HEIGHT_DESIGN, DC_WIDTH, DC_WIDTH_DESIGN } from './card-geometry.constants';

/** The club card of a customer. */
export const ActiveCardFace = ({ children }: PropsWithChildren) => (
  <Face
    drawing={
      <>
        <Defs>
          <LinearGradient id="card-ground" x2={1} y2={1}>
            <Stop offset={0} stopColor={color.graphite} />
            <Stop offset={1} stopColor={color.colorBlockWhite} />
          </LinearGradient>
          <LinearGradient id="card-stripes" x2={1} y2={0}>
            <Stop offset={0} stopColor={color.yellowAccent} />
            <Stop offset={1} stopColor={color.warningBadgeColor} />
          </LinearGradient>
        </Defs>
        <Ground fill="url(#card-ground)" />
        <Letter fill={color.white} />
        <Path d="M216 52h130l-3.4 16h-130zm28 26h110l-3.4 16h-110zm30 26h90l-3.4 16h-90z" fill="url(#card-stripes)" />
      </>
    }
  >
    <Icon name="zelvoraLogo" height={22} fill={color.white} style={styles.logo} />
    {children}
  </Face>
);

/** The card as it is shown to a customer who has none yet. */
export const NotActiveCardFace = ({ children }: PropsWithChildren) => (
  <Face
    drawing={
      <>
        <Ground fill={color.white} />
        <Letter fill={color.dark} />
      </>
    }
  >
    {children}
  </Face>
);

const Ground = ({ fill }: { fill: string }) => <Rect width={DC_WIDTH_DESIGN} height={DC_HEIGHT_DESIGN} fill={fill} />;

/** The letter of the chain's logo, so large that only a part of it is on the card. */
const Letter = ({ fill }: { fill: string }) => (
  <Path
    d={logos.zelvoraLogoNotText.shapes[1]!.path}
    transform="translate(36 -98) scale(13)"
    fill={fill}
    opacity={0.05}
  />
);

const Face = ({ drawing, children }: PropsWithChildren<{ drawing: ReactNode }>) => (
  <View style={styles.face}>
    <View style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${DC_WIDTH_DESIGN} ${DC_HEIGHT_DESIGN}`} aria-hidden>
        {drawing}
      </Svg>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  face: {
    width: DC_WIDTH,
    height: DC_HEIGHT,
    borderRadius: 15,
    overflow: 'hidden',
    backgroundColor: color.white,
    ...SHADOW_CONFIG.activeCardShadow,
  },
  logo: { position: 'absolute', top: indent.default, left: indent.default },
});
