import { scaleStyle, themeMap } from '#/theme';

export const LEDGER_TIME = 'YYYY/MM/DD HH:mm:ss';

/** The text colours of income and of all other amounts. */
export const LEDGER_COLORS = [themeMap.$Red, themeMap.$BlackS] as const;

export const ledgerStyles = scaleStyle({
  title: { padding: 28, fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
});
