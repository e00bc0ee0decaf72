import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { separatorThousands } from '../../components/prices/price.model';
import { FoldingPart } from '../../components/scrolling/folding-part';
import { indent, pressableStyle } from '../../components/theme/style.constants';
import { Timer } from '../../components/timer/timer';
import { transformDateToString } from '../../core/dates/date.helpers';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { Chip } from './chip';
import { isCountdownDue, PROMOCODES_ALMOST_EXPIRE } from './promocodes.model';
import { useSummaryStyles } from './summary.styles';

type PromocodeBlockProps = {
  selectedPromocode: string;
  /** The sum has been calculated with the selected code. */
  isApplied: boolean;
  /**
   * These three describe the codes that the shop offers for the cart: their number, the earliest end, and the largest
   * discount.
   */
  promocodesCount: number;
  promocodeExpiredDate: number;
  maxPromocodesDiscount: number;
  openPromocode?: () => void;
  isDisabled?: boolean;
};

export function PromocodeBlock({
  selectedPromocode,
  isApplied,
  promocodesCount,
  promocodeExpiredDate,
  maxPromocodesDiscount,
  openPromocode,
  isDisabled = false,
}: PromocodeBlockProps) {
  const { i18n } = useLocalesContext();
  const styles = useSummaryStyles();
  const title = `2. ${i18n._('ExWj4d') /* Промокод */}`;
  const applied = i18n._('VcNzrz'); // Застосовано

  if (isDisabled) {
    return (
      <View style={[styles.row, styles.item]}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{isApplied ? applied : i18n._('W6HuJi') /* Без промокоду */}</Text>
      </View>
    );
  }

  const invitation = promocodesCount > 0 ? i18n._('uAwGld') /* Додати чи обрати */ : i18n._('7NwxLf'); /* Додати */

  return (
    <View>
      <View style={[styles.row, styles.item]}>
        <Text style={styles.title}>{`${title} 🤩`}</Text>
        <Chip label={isApplied ? applied : invitation} isActive={isApplied} onPress={openPromocode} />
      </View>
      <FoldingPart>
        {isApplied ? (
          <View style={styles.row}>
            <Text numberOfLines={1} style={styles.text}>
              {selectedPromocode}
            </Text>
            <Pressable
              role="button"
              disabled={!openPromocode}
              onPress={openPromocode}
              style={(state) => [own.edit, pressableStyle(state)]}
            >
              <Text style={[styles.note, own.editText]}>{i18n._('6x9mrt') /* Редагувати */}</Text>
            </Pressable>
          </View>
        ) : (
          promocodesCount > 0 && (
            <View style={[styles.row, styles.under]}>
              <View style={own.offers}>
                <Text style={styles.note}>
                  {/* Доступно … промокодів */}
                  {`${i18n._('kyuHt8', { promocodesCount })} ${promocodesCount} ${i18n._('IbCi3p', { promocodesCount })}`}
                </Text>
                {promocodeExpiredDate > 0 && <Validity key={promocodeExpiredDate} endDate={promocodeExpiredDate} />}
              </View>
              <Text style={[styles.text, styles.amount]}>
                {`${i18n._('jjXSjL') /* до */} – ${separatorThousands(maxPromocodesDiscount)} ${i18n._('+pVCYF') /* грн */}`}
              </Text>
            </View>
          )
        )}
      </FoldingPart>
    </View>
  );
}

/**
 * Shows the earliest end date of the offered promocodes. On the last day, it shows a countdown with seconds instead.
 */
function Validity({ endDate }: { endDate: number }) {
  const { i18n } = useLocalesContext();
  const styles = useSummaryStyles();
  const [isCountdown, setIsCountdown] = useState(() => isCountdownDue(endDate));

  if (!isCountdown) {
    const day = transformDateToString(new Date(+endDate));
    return <Text style={styles.note}>{`${i18n._('HA4lQZ') /* Діє до */} ${day}`}</Text>;
  }
  return (
    <Text style={styles.note}>
      {`${i18n._('+ARVZK') /* Діє ще */} `}
      <Timer endDate={endDate} hotTime={PROMOCODES_ALMOST_EXPIRE} onEnd={() => setIsCountdown(false)} />
    </Text>
  );
}

const own = StyleSheet.create({
  offers: { flexShrink: 1 },
  edit: { justifyContent: 'center', minHeight: 44, paddingLeft: indent.doubleMiddle },
  editText: { textDecorationLine: 'underline' },
});
