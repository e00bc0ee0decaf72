import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnimatedPressable } from '../components/buttons/animated-pressable';
import { color, DEVICE_WIDTH, font, indent } from '../components/theme/style.constants';
import { useLocalesContext } from '../core/languages/locales.provider';
import { BLACK_FRIDAY_PROMO_SETTINGS_UNIQUE } from '../core/user/user.constants';
import { GENDERS_ALL, SECTIONS_ALL } from '../routing/filter-params.model';
import { useNavigation } from '../routing/navigation.model';
import { saleName } from './bf2024/lettering';
import { LetteringView } from './bf2024/lettering-view';
import { CardFrame } from './card-frame';
import { PromoTimer, promoTimerStyles } from './promo-timer';

/** Counts down to the end of the sale. While the sale lasts, a button leads to its products. */
export function EventCard({ saleEnd }: { saleEnd: number }) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const [hasEnded, setHasEnded] = useState(() => Date.now() >= saleEnd);

  const nagigateToCatalog = () =>
    navigate('productList', {
      headerTitle: 'BLACK FRIDAY',
      filterParams: {
        sections: SECTIONS_ALL,
        genders: GENDERS_ALL,
        promotions: [BLACK_FRIDAY_PROMO_SETTINGS_UNIQUE],
        order: 'recommended',
      },
    });

  return (
    <CardFrame>
      <LetteringView lettering={saleName} style={styles.name} />
      <View style={styles.timer}>
        {hasEnded ? (
          <Text style={promoTimerStyles.number}>00:00:00</Text>
        ) : (
          <PromoTimer endDate={saleEnd} onEnd={() => setHasEnded(true)} />
        )}
      </View>
      {/* The space stays when the button disappears, so that nothing moves. */}
      <View style={styles.buttonPlace}>
        {!hasEnded && (
          <AnimatedPressable onPress={nagigateToCatalog} style={styles.button}>
            <Text style={styles.buttonText}>{i18n._('+qH7bw') /* Встигнути на знижки */}</Text>
          </AnimatedPressable>
        )}
      </View>
    </CardFrame>
  );
}

const WIDTH = DEVICE_WIDTH - 60;

const styles = StyleSheet.create({
  name: { width: WIDTH, height: 0.4 * WIDTH, marginBottom: 40 },
  timer: {
    justifyContent: 'center',
    width: WIDTH,
    height: 96,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: color.white,
  },
  buttonPlace: { width: WIDTH, height: 46, marginTop: indent.doubleMiddle },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: indent.small,
    backgroundColor: color.yellowAccent,
  },
  buttonText: { fontSize: font.pastDefaultFont, fontWeight: '700', color: color.dark },
});
