import { scaleStyle } from '#/theme';

export const panelStyles = scaleStyle({
  page: { paddingBottom: 20 },
  panel: {
    marginTop: 20,
    marginHorizontal: 20,
    paddingHorizontal: 24,
    paddingVertical: 10,
    borderRadius: 16,
    backgroundColor: '$White',
  },
  row: { minHeight: 76, flexDirection: 'row', alignItems: 'center', gap: 20 },
  label: { fontSize: 28, color: '$BlackS' },
  value: { flex: 1, fontSize: 28, textAlign: 'right', color: '$BlackS' },
});
