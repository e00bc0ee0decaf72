import { Trans } from '@lingui/react';
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useCartContext } from '../../cart/store/cart.provider';
import { LoadFailedBlock } from '../../components/loading/load-failed.block';
import { PAGED_SCROLLING } from '../../components/scrolling/paged-scrolling.constants';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { PagedScrollView } from '../../platform/scrolling/paged-scroll-view';
import { EmptyList } from './empty-list';
import { ticket } from './lists.drawings';
import { CARD_WIDTH, PersonalPromocodeCard } from './promocode-card';
import { useAnalyticLogViewScreenTab } from './use-analytic-log-view-screen-tab';

const GAP = indent.medium;

type PromocodesListProps = {
  /** The error of the latest load. Promocodes from an earlier load stay. */
  failure: { message: string } | null;
  /** Also called once when a promocode expires. */
  onReload: () => void;
};

/** The customer's personal promocodes. */
export function PromocodesList({ failure, onReload }: PromocodesListProps) {
  const promocodes = useCartContext((store) => store.personalPromocodes);
  useAnalyticLogViewScreenTab('promocodesList');

  if (!promocodes?.length) return failure ? <LoadFailedBlock error={failure} onRetry={onReload} /> : <EmptyBlock />;

  const isSingle = promocodes.length === 1;
  const cards = promocodes.map(({ promo, description, end_date }) => (
    <PersonalPromocodeCard
      key={promo}
      promo={promo}
      description={description}
      end_date={end_date}
      onReload={onReload}
      isFullWidth={isSingle}
    />
  ));
  if (isSingle) return <View style={styles.single}>{cards}</View>;
  return (
    <PagedScrollView
      {...PAGED_SCROLLING}
      testID="promocodes"
      snapToInterval={CARD_WIDTH + GAP}
      contentContainerStyle={styles.row}
    >
      {cards}
    </PagedScrollView>
  );
}

function EmptyBlock() {
  const { i18n } = useLocalesContext();
  return (
    <EmptyList
      picture={{ drawing: ticket }}
      title={i18n._('pdpJ6o') /* Наразі немає доступних промокодів */}
      // Незабаром вони зʼявляться, і ми обовʼязково вам повідомимо!
      text={<Trans id="PhN/Y6" components={{ 0: <Text />, 1: <SecondLine /> }} />}
    />
  );
}

const SecondLine = ({ children }: PropsWithChildren) => (
  <Text>
    {'\n'}
    {children}
  </Text>
);

const styles = StyleSheet.create({
  single: { padding: GAP },
  row: { gap: GAP, padding: GAP },
});
