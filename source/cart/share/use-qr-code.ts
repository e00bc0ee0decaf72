import { useEffect, useState } from 'react';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';

type QRCodeView = typeof import('react-native-qrcode-svg').default;

let known: QRCodeView | undefined;

/** Returns the component that draws QR codes. `QRCode` is undefined until it has loaded, and null if that fails. */
export function useQRCode() {
  const [state, setState] = useState<{ QRCode?: QRCodeView | null }>({ QRCode: known });

  useEffect(() => {
    if (known) return;
    import('react-native-qrcode-svg').then(
      (file) => setState({ QRCode: (known = file.default) }),
      (error) => {
        logger.warn(unknownToError(error).setScope('useQRCode [use-qr-code]'));
        setState({ QRCode: null });
      },
    );
  }, []);

  return state;
}
