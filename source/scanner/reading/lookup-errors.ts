import type { I18n } from '@lingui/core';

type Row = { header: string; message: string };
/** The messages for the customer, by the server's error code. */
export type LookupErrors = { [code: number]: Row | undefined; 4001: Row; 4041: Row };

export const scanBarcodeErrorMessageByCode = (i18n: I18n): LookupErrors => ({
  4001: {
    header: i18n._('iLEI9b'), // Товару немає в наявності
    message: i18n._('7sSrdl'), // На даний момент немає товару, зверніть увагу на інші доступні товари
  },
  4041: {
    header: i18n._('+NSP55'), // Помилка сканування
    message: i18n._('Jk7kR9'), // Товар не знайдено, спробуйте ввести штрихкод вручну або зверніться за допомогою…
  },
});

/** The messages for a typed code. Unlike those for a scanned code, they don't advise the customer to type it. */
export const typedBarcodeErrorMessageByCode = (i18n: I18n): LookupErrors => ({
  ...scanBarcodeErrorMessageByCode(i18n),
  4041: {
    header: i18n._('MCWHZh'), // Виникла помилка
    message: i18n._('+t2PPS'), // Товар не знайдено, зверніться за допомогою до наших співробітників
  },
});
