export * from 'immer';
