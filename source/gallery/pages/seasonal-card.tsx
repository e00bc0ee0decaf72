/*
 * Previews the seasonal card in the states that a sale goes through. One piece of state decides
 * between the buttons and the card: a button stores the card's props, and closing the card clears
 * them, which brings the buttons back.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { indent } from '../../components/theme/style.constants';
import { SeasonalCard } from '../../sticker-promo/seasonal-card.block';
import { SampleButton } from '../sample-button';

export const isWholeScreen = true;

const SECOND = 1000;
const DAY = 24 * 60 * 60 * SECOND;

type Shown = Pick<ComponentProps<typeof SeasonalCard>, 'type' | 'saleEnd'>;

export default function SeasonalCardPage() {
  // The end of the sale is an absolute time in milliseconds: 5 seconds left becomes now + 5500,
  // while minus one second becomes now - 500, still in the past despite the added half second.
  const [shown, setShown] = useState<Shown>();
  // Half a second more, so that the first number stays for a moment.
  const showEvent = (timeLeft: number) => setShown({ type: 'event', saleEnd: Date.now() + timeLeft + SECOND / 2 });

  if (shown) return <SeasonalCard {...shown} onClose={() => setShown(undefined)} />;
  return (
    <View style={styles.buttons}>
      <SampleButton name="Before the sale" onPress={() => setShown({ type: 'preview' })} />
      <SampleButton name="During the sale" onPress={() => showEvent(4.6 * DAY)} />
      <SampleButton name="Its last seconds" onPress={() => showEvent(5 * SECOND)} />
      <SampleButton name="After its end" onPress={() => showEvent(-SECOND)} />
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: indent.default, padding: indent.default } });
