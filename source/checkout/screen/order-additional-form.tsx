import { memo } from 'react';
import { Text, View } from 'react-native';
import { SwitcherInputBlock } from '../../components/forms/switcher-input.block';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { SelectButton } from '../controls/select-button';
import { useOrderFormContext } from '../form/order-form.provider';
import { useIsOrdering } from '../order/order-lock';
import { useComment } from '../pickers/use-comment';
import { useCheckoutStyles } from './checkout.styles';

export const OrderAdditionalForm = memo(function OrderAdditionalForm() {
  const { i18n } = useLocalesContext();
  const styles = useCheckoutStyles();
  const comments = useOrderFormContext(({ form }) => form.comments);
  const notcall = useOrderFormContext(({ form }) => form.notcall);
  const askCheck = useOrderFormContext(({ form }) => form.askCheck);
  const updateOrderFormData = useOrderFormContext((store) => store.updateOrderFormData);
  const { navigateToComment } = useComment();
  const isLocked = useIsOrdering();

  return (
    <View style={styles.section}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {i18n._('T9lYEn') /* Додатково */}
      </Text>
      <SelectButton
        testID="order-comment"
        label={i18n._('wUCyLK') /* Комментар */}
        addText={i18n._('7NwxLf') /* Додати */}
        editText={i18n._('u/CpTO') /* Змінити */}
        value={comments}
        onPress={() => navigateToComment(comments, (comments) => updateOrderFormData({ comments }))}
        isMultiline
      />
      <SwitcherInputBlock
        title={i18n._('gEqJMX') /* Не дзвонити для підтвердження замовлення */}
        value={notcall === 1}
        setValue={() => updateOrderFormData({ notcall: notcall === 1 ? 0 : 1 })}
        isDisabled={isLocked}
        style={styles.switchRow}
      />
      <SwitcherInputBlock
        title={i18n._('GYggg8') /* Мені потрібний паперовий чек */}
        value={askCheck === 1}
        setValue={() => updateOrderFormData({ askCheck: askCheck === 1 ? 0 : 1 })}
        isDisabled={isLocked}
        style={styles.switchRow}
      />
    </View>
  );
});
