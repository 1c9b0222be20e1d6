export const views = { RNCMaskedView: {} };
