import { scaleStyle, themeMap } from '#/theme';

export const LEDGER_TIME = 'YYYY/MM/DD HH:mm:ss';

/** Of amounts that came in, and of all others. */
export const LEDGER_COLORS = [themeMap.$Red, themeMap.$BlackS] as const;

export const ledgerStyles = scaleStyle({
  title: { padding: 28, fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
});
