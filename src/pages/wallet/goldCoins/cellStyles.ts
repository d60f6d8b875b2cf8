import { cellWidth, scaleStyle } from '#/theme';

/** The styles of a selectable grid with two columns. */
export const cellStyles = scaleStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  cell: {
    width: cellWidth(2, 646, 20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '$Divider',
    backgroundColor: '$White',
  },
  chosen: { borderColor: '#E65833', backgroundColor: '#FCECE7' },
  tier: { height: 136, gap: 8 },
  price: { fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  coins: { fontSize: 26, color: '$BlackL' },
  chosenText: { color: '#E65833' },
});
