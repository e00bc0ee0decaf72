import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MovableView } from '../../components/frame/movable-view';
import { Heading } from '../../components/text/heading';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { CartItem } from '../../core/user/user.schema';
import type { RecalculateReply } from '../cart.schema';
import { findLineAnswer } from '../lines/cart-line.model';
import { CartProduct } from '../lines/cart-product.block';

type CartProductsListBlockProps = {
  cart: CartItem[] | null;
  /** The lines as the server has priced them; null while there is no answer. */
  recalculateData: RecalculateReply | null;
  isRecalculateLoading: boolean;
  /** A product that is missing is on its way. */
  isProductAwaited: boolean;
  /** The screen is in front. */
  isActive: boolean;
  /** The prices are those of the lines as they are now. */
  isAnswered: boolean;
  /** The server refuses the sum. */
  isTooDear: boolean;
};

export const CartProductsListBlock = memo(function CartProductsListBlock({
  cart,
  recalculateData,
  ...state
}: CartProductsListBlockProps) {
  const { i18n } = useLocalesContext();
  if (!cart || cart.length === 0) return null;

  return (
    <View style={styles.block}>
      <Heading>{`${i18n._('URvDBa') /* Товари */} (${cart.length})`}</Heading>
      {cart.map((cartItem, index) => (
        <MovableView key={`${cartItem.id}-${cartItem.size}`} place={index}>
          <CartProduct
            cartItem={cartItem}
            isNotLast={index < cart.length - 1}
            {...findLineAnswer(recalculateData, cartItem)}
            {...state}
          />
        </MovableView>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { paddingTop: indent.large, paddingHorizontal: indent.default },
});
