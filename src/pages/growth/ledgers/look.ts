import { scaleStyle, themeMap } from '#/utils/theme';

export const LEDGER_TIME = 'YYYY/MM/DD HH:mm:ss';

/** What came in, and all else. */
export const LEDGER_COLORS = [themeMap.$Red, themeMap.$BlackS] as const;

export const ledgerStyles = scaleStyle({
  /** The white ground of the records, which reaches the lower end of the page. */
  panel: {
    flex: 1,
    margin: 24,
    marginBottom: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '$White',
    overflow: 'hidden',
  },
  title: { padding: 28, fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
});
