// Phones have no workbench.
export {};
