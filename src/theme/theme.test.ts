import { cellWidth, scalePx, scaleStyle } from '.';

jest.mock('react-native/Libraries/Utilities/Dimensions', () => ({
  default: { get: () => ({ width: 375, height: 812 }) },
}));

test('design px above 1 follow the window width, hairlines and negative sizes do not', () => {
  expect([28, 2, 1, 0.5, 0, -20].map(scalePx)).toEqual([14, 1, 1, 0.5, 0, -20]);
});

test('a style sheet gets its tokens and sizes, at every depth but in lists', () => {
  const { box } = scaleStyle({
    box: {
      fontSize: '$FontSizeL',
      flex: 3,
      opacity: 2,
      borderWidth: 1,
      margin: -10,
      zIndex: 999,
      color: '$Primary',
      fontWeight: '$Medium',
      width: '100%',
      backgroundColor: '$NoToken',
      shadowOffset: { width: 1, height: 2 },
      transform: [{ translateX: 20 }],
    },
  });
  expect(box).toEqual({
    fontSize: 14,
    flex: 3,
    opacity: 2,
    borderWidth: 1,
    margin: -10,
    zIndex: 499.5,
    color: '#F85959',
    fontWeight: '500',
    width: '100%',
    backgroundColor: '$NoToken',
    shadowOffset: { width: 1, height: 1 },
    transform: [{ translateX: 20 }],
  });
});

test.each([2, 3, 4, 5])('%i cells fit into a row of any width, in the single precision of phones', (columns) => {
  const { fround } = Math;
  const sumOf = (cell: number) => Array.from({ length: columns }, () => cell).reduce((sum, next) => fround(sum + next));
  const broken: number[] = [];
  for (let width = 320; width < 450; width += 0.1) {
    const room = fround(width);
    // Screens may also give the width in percent of the row, which phones convert in this order.
    const inPercent = fround(fround(fround(cellWidth(columns, 100)) * room) * fround(0.01));
    if (sumOf(fround(cellWidth(columns, width))) > room || sumOf(inPercent) > room) broken.push(width);
  }
  expect(broken).toEqual([]);
});
