/** The rows of a sheet that `select` names, in its order and each of them once. */
export const chooseRows = <Row extends { type: string }>(select: readonly string[], options: readonly Row[]) => [
  ...new Set(select.flatMap((type) => options.filter((option) => option.type === type))),
];
