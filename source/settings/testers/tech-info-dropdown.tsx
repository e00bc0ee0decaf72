import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { AccordionBlock } from '../../components/scrolling/accordion.block';
import { color, font, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type TechInfoDropdownProps = { heading: string; children: ReactNode };

/** A collapsible block for testers. Its texts are not translated. */
export function TechInfoDropdown({ heading, children }: TechInfoDropdownProps) {
  const styles = useStyles();
  return (
    <AccordionBlock title={<TechInfoBadge heading={heading} />}>
      <View style={styles.content}>{children}</View>
    </AccordionBlock>
  );
}

function TechInfoBadge({ heading }: { heading: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.heading}>{heading}</Text>
      <Text style={styles.badge}>Tech Info</Text>
    </View>
  );
}

const useStyles = createStyle(({ tone }) => ({
  content: {
    paddingVertical: indent.default,
    borderBottomWidth: 1,
    borderColor: tone.rule,
  },
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: indent.medial },
  heading: { fontSize: font.defaultFont, color: tone.ink },
  badge: {
    paddingHorizontal: indent.medial,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: font.smallFont,
    lineHeight: 20,
    color: color.dark,
    backgroundColor: color.yellowAccent,
  },
}));
