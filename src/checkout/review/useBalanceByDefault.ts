/** In the new flow the balance is used only when the member chooses it. */
export const useBalanceByDefault = () => false;
