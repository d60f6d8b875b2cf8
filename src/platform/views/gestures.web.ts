// A browser needs no native gesture handlers.
export {};
