import type { ComponentProps } from 'react';
import { ModalizeWrap } from '../../components/sheets/modalize-wrap';
import { color, convertHexToRgba } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';

type ScreenModalContainerProps = Omit<ComponentProps<typeof ModalizeWrap>, 'headingTitle'> & {
  title: string;
  /** "info" is for sheets that show a text: the sheet has the background of a text block. */
  type?: 'default' | 'info';
};

/** The sheet that contains an order's details, products or e-receipts, or the form for cancelling the order. */
export function ScreenModalContainer({ title, type = 'default', ...options }: ScreenModalContainerProps) {
  const styles = useStyles();
  return (
    <ModalizeWrap
      headingTitle={title}
      adjustToContentHeight
      customContainerStyle={styles.header}
      modalStyle={type === 'info' && styles.info}
      overlayStyle={styles.overlay}
      {...options}
    />
  );
}

const useStyles = createStyle(({ isDark, tone }) => ({
  header: { backgroundColor: 'transparent' },
  info: { backgroundColor: tone.block },
  overlay: isDark ? {} : { backgroundColor: convertHexToRgba(color.darkInfoBlock, 0.9) },
}));
