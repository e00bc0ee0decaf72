import { accountOperation } from '../account-operation';

export default accountOperation(
  'saveUserBankCard',
  async ({ api }, body: Record<string, unknown>, userId: number) => {
    await api(['/order/user/:userId/card/token/', { userId }], { method: 'PUT', body });
    return true;
  },
  (i18n) => ({ defaultMessage: i18n._('3NKvf+') }), // Відбулася помилка при збереженні банківської картки, зверніться до підтримки
);
