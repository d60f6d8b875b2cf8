/** Picks the rows of a sheet whose types are listed in `select`, in that order and without duplicates. */
export const chooseRows = <Row extends { type: string }>(select: readonly string[], options: readonly Row[]) => [
  ...new Set(select.flatMap((type) => options.filter((option) => option.type === type))),
];
