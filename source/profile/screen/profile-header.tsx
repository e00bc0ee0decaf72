import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useUserContext } from '../../account-data/user.provider';
import { font, indent, pressableStyle } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { PROFILE_HEADER_HEIGHT } from '../pager/card-geometry.constants';
import { getNameLine } from './profile-names.model';

/** The customer's name. A tap opens the form with the customer's data. */
export const ProfileHeaderBlock = memo(function ProfileHeaderBlock() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const isKnown = useUserContext(({ user }) => user !== null);
  const name = useUserContext(({ user }) => getNameLine(user));
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      <Pressable
        role="button"
        testID="name-line"
        onPress={() => navigate('profileSettingScreen', {})}
        style={(state) => [styles.line, pressableStyle(state)]}
      >
        <Text numberOfLines={1} style={styles.name}>
          {isKnown && (name ?? i18n._('vCcl08')) /* ПІБ не задано */}
        </Text>
        <Text style={styles.edit}>{i18n._('6x9mrt') /* Редагувати */}</Text>
      </Pressable>
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
  // Lies over the top of the club card's block. The block has a padding of this height, so only its background is
  // covered.
  frame: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    zIndex: 1,
    height: PROFILE_HEADER_HEIGHT,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    boxShadow: '0 8px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: tone.block,
  },
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    paddingHorizontal: indent.default,
  },
  name: { flex: 1, fontSize: font.defaultFont, color: tone.ink },
  edit: { fontSize: font.middleFont, color: tone.paleInk },
}));
