import { Pressable, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { font, indent, lineHeight, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import type { ScreenProps } from '../../routing/route.types';
import { openEcheck } from '../receipts/open-echeck';
import { checkIsOrderPaidWithCard } from './order-texts.model';
import { ScreenModalContainer } from './screen-modal-container';

export function SelectEchecksScreen({ route: { params } }: ScreenProps<'selectEchecksScreen'>) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const navigation = useNavigation();
  const echecks = params.echecks ?? [];
  const [first] = echecks;
  const open = (echeck: string) => void openEcheck(echeck, navigation);

  const getText = () => {
    // Чек відкриється в окремій вкладці, де ви зможете його переглянути та завантажити
    if (first) return i18n._('Y2Sges');
    const isAwaited = checkIsOrderPaidWithCard(params.paidType) && !params.isOrderPaid;
    // Ви зможете … чек лише після обробки вашого замовлення; … зараз недоступні. Спробуйте пізніше …
    return isAwaited ? i18n._('pLPgjk') : i18n._('4gpIep');
  };

  return (
    <ScreenModalContainer type="info" title={i18n._('j0LUW/') /* Електронний чек */}>
      {(close) => (
        <View style={styles.content}>
          <Text style={styles.text}>{getText()}</Text>
          {echecks.length > 1 ? (
            <View>
              {echecks.map((echeck, index) => (
                <View key={echeck} style={styles.row}>
                  <Text style={styles.name}>{`${i18n._('SSfVvc') /* Чек */} № ${index + 1}`}</Text>
                  <Pressable
                    role="button"
                    onPress={() => open(echeck)}
                    style={(state) => [styles.open, pressableStyle(state)]}
                  >
                    <Text style={styles.openText}>{i18n._('LgjqnS') /* Відкрити */}</Text>
                  </Pressable>
                </View>
              ))}
            </View>
          ) : (
            <Button primary onPress={() => (first ? open(first) : close())}>
              <ButtonText>{first ? i18n._('l4IrEO') : i18n._('X9jqRW') /* Подивитись чек; Зрозуміло */}</ButtonText>
            </Button>
          )}
        </View>
      )}
    </ScreenModalContainer>
  );
}

const useStyles = createStyle(({ tone }) => {
  const text = {
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  };
  return {
    content: { gap: indent.large, padding: indent.default },
    text: { ...text, textAlign: 'center' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderTopWidth: 1,
      borderTopColor: tone.border,
    },
    name: { ...text, fontWeight: '500' },
    open: { paddingVertical: indent.medium, paddingLeft: indent.big },
    openText: { ...text, fontWeight: '700', textDecorationLine: 'underline' },
  };
});
