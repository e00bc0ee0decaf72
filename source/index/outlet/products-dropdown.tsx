import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';
import { AccordionBlock } from '../../components/scrolling/accordion.block';
import { color, DEVICE_WIDTH, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { CatalogueGender } from '../../core/user/user.constants';
import { useNavigation } from '../../routing/navigation.model';
import { getOutletList, type OutletSection } from './outlet.model';

type ProductsDropdownProps = { gender: CatalogueGender; section: OutletSection };

/** A collapsible section, with links to its products in all sizes and in each single size. */
export const ProductsDropdown = memo(function ProductsDropdown({
  gender,
  section: { title, unique, sizes },
}: ProductsDropdownProps) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const styles = useStyles();
  const open = (size?: string) => navigate('productList', getOutletList(gender, unique, size));

  const heading = (
    <View style={styles.heading}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={1} style={styles.count}>
        {`${sizes.length} ${i18n._('torXo2', { 0: sizes.length }) /* розмір */}`}
      </Text>
    </View>
  );
  return (
    <AccordionBlock title={heading} isInitialOpened>
      <View style={styles.sizes}>
        <SizeLink isWide text={i18n._('REoQy6') /* Всі розміри */} onPress={() => open()} />
        {sizes.map((size) => (
          <SizeLink key={size} text={size} onPress={() => open(size)} />
        ))}
      </View>
    </AccordionBlock>
  );
});

type SizeLinkProps = { text: string; onPress: () => void; isWide?: boolean };

function SizeLink({ text, onPress, isWide }: SizeLinkProps) {
  const styles = useStyles();
  return (
    <Pressable role="button" onPress={onPress} style={[styles.cell, isWide && styles.wideCell]}>
      {({ pressed }) => (
        <View style={[styles.face, pressed && styles.facePressed]}>
          <Text numberOfLines={1} style={[styles.size, pressed && styles.sizePressed]}>
            {text}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: indent.doubleMiddle },
  title: { flex: 1, fontSize: font.bigFont, fontWeight: '700', color: tone.ink },
  count: {
    maxWidth: DEVICE_WIDTH / 3,
    fontSize: font.defaultFont,
    color: tone.paleInk,
  },

  // The gaps are part of the cells, so that exactly four cells fit in a row.
  sizes: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -indent.small, paddingVertical: indent.medial },
  cell: { width: '25%', padding: indent.small },
  wideCell: { width: '50%' },
  face: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    paddingHorizontal: indent.small,
    borderWidth: 1,
    borderRadius: indent.small,
    borderColor: tone.border,
    backgroundColor: tone.block,
  },
  facePressed: { borderColor: color.red, backgroundColor: color.red },
  size: { fontSize: font.defaultFont, fontWeight: '700', color: tone.ink },
  sizePressed: { color: color.white },
}));
