import type { BankCard } from '../../core/user/user.schema';

/** The bank card that the customer has saved. Each screen that asks has its own loads; none of these ever fails. */
export function useUserBankCard(): {
  isLoadingBankCardNumber: boolean;
  isLoadingDeleteBankCard: boolean;
  /** Masked; "" where there is none. */
  bankCardNumber: string;
  handleDeleteUserBankCard: () => Promise<void>;
  bankCard: BankCard | null;
  handleSaveUserBankCard: (saveCardReceiptParams: unknown) => Promise<void>;
  handleGetUserBankCard: () => Promise<void>;
  isLoadingGetBankCard: boolean;
} {
  throw new Error('Not built yet');
}
