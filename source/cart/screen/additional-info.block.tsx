import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type TextProps } from 'react-native';
import { Icon } from '../../components/icons/icon';
import { separatorThousands } from '../../components/prices/price.model';
import { Heading } from '../../components/text/heading';
import { dimWhenPressed, font, HIT_SLOPS, indent, lineHeight } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useSettingsContext } from '../../core/settings/settings.provider';
import { useRequiredContext } from '../../core/stores/store';
import { useToaster } from '../../core/toaster/toaster.provider';
import { HOT_PHONE, PHONES_ADMIN } from '../../core/user/user.constants';
import { useNavigation } from '../../routing/navigation.model';
import { cartContext } from '../store/cart.provider';
import { linkToPhone } from './link-to-phone';
import { PaymentMethodsBlock } from './payment-methods.block';

/** A non-breaking space. */
const FIRM_SPACE = '\u00A0';

/** Information that a customer may want before ordering. */
export const AdditionalInfoBlock = memo(function AdditionalInfoBlock() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  // Only a tap on the share button needs the cart, so this block doesn't subscribe to it.
  const store = useRequiredContext(cartContext);
  const freeDeliverySumm = useSettingsContext(({ settings }) => settings.freeDeliverySumm) ?? null;
  const { ink } = useTone();

  return (
    <View style={styles.block}>
      <Part title={i18n._('FtZpeN') /* Можливість поділитися кошиком */}>
        <InfoText>{i18n._('y8yyLW') /* Натякнути на подарунок стало простіше */}</InfoText>
        <Pressable
          role="button"
          hitSlop={HIT_SLOPS.default}
          onPress={() => navigate('shareCartScreen', { cart: store.getState().cart ?? [] })}
          style={(state) => [styles.share, { borderColor: ink }, dimWhenPressed(state)]}
        >
          <InfoText style={styles.shareText}>{i18n._('fVCzfa') /* Поділитись кошиком */}</InfoText>
        </Pressable>
      </Part>

      {freeDeliverySumm !== null && (
        <Part title={i18n._('s1jxcZ') /* Безкоштовна доставка */}>
          <InfoText>
            {/* БЕЗКОШТОВНА доставка замовлень на суму від … грн. */}
            {`${i18n._('+z71WP')} ${[i18n._('g1jfSo'), freeDeliverySumm, i18n._('+pVCYF')].join(FIRM_SPACE)}.`}
          </InfoText>
        </Part>
      )}

      <Part title={i18n._('Nue9PB') /* Зручна оплата */}>
        <PaymentMethodsBlock />
        <InfoText>{`${i18n._('LdXvLj') /* Перед оплатою перевірте */}:`}</InfoText>
        {/* чи відкрита можливість оплати покупок вашою карткою в Інтернеті */}
        <InfoText>{`- ${i18n._('6DUVCC')};`}</InfoText>
        <InfoText>{`- ${i18n._('G0AXBm') /* достатньо коштів на картці для оплати покупки */};`}</InfoText>
        <InfoText>{`- ${i18n._('Blrr/D') /* термін дії картки не минув */}.`}</InfoText>
      </Part>

      <Part title={i18n._('9TZHZ/') /* Гарантія повернення */}>
        {/* Ви можете повернути товар належної якості протягом 14 днів з моменту придбання */}
        <InfoText>{i18n._('r4aV0J')}</InfoText>
      </Part>

      <Part title={i18n._('xM538A') /* Маєте питання? Дзвоніть */}>
        {PHONES_ADMIN.map(({ title, phone }) => (
          <PhoneLine key={phone} title={title} phone={phone} />
        ))}
        {HOT_PHONE !== '' && <PhoneLine title={separatorThousands(HOT_PHONE.replace(/\D/g, ''))} phone={HOT_PHONE} />}
      </Part>
    </View>
  );
});

function Part({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.part}>
      <Heading>{title}</Heading>
      {children}
    </View>
  );
}

function InfoText({ style, ...props }: TextProps) {
  const { ink } = useTone();
  return <Text {...props} style={[styles.text, { color: ink }, style]} />;
}

function PhoneLine({ title, phone }: { title: string; phone: string }) {
  const warning = useToaster((toaster) => toaster.warning);
  return (
    <Pressable
      role="link"
      onPress={() => linkToPhone(phone, warning)}
      style={(state) => [styles.phone, dimWhenPressed(state)]}
    >
      <Icon name="phone" width={18} />
      <InfoText style={styles.phoneText}>{title}</InfoText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: indent.extraLarge, padding: indent.default },
  part: { alignItems: 'flex-start', gap: indent.medial },
  text: { fontSize: font.preDefaultFont, lineHeight: lineHeight.preDefault },
  share: {
    marginTop: indent.small,
    paddingVertical: indent.medial,
    paddingHorizontal: indent.default,
    borderWidth: 1,
    borderRadius: indent.small,
  },
  shareText: { fontWeight: '500' },
  phone: { flexDirection: 'row', alignItems: 'center', gap: indent.medial, paddingVertical: indent.small },
  phoneText: { fontSize: font.defaultFont, fontWeight: '500' },
});
