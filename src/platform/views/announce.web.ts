export const announce = (_text: string) => {};
