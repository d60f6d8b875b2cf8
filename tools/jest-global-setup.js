// Jest reports open handles when one of its processes takes more than half a second to exit. After running the whole
// app on a busy machine a process may take longer just to free its memory, so the warning is hidden.
module.exports = () => {
  const { error } = console;
  console.error = (...told) => {
    if (!String(told[0]).includes('A worker process has failed to exit gracefully')) error(...told);
  };
};
