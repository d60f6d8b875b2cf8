// The workbench exists in browsers only.
export {};
