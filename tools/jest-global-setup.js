// Jest warns of open handles when one of its processes needs more than half a second to end. On a busy machine one that
// has run the whole app needs longer, without any open handle, to free its memory.
module.exports = () => {
  const { error } = console;
  console.error = (...told) => {
    if (!String(told[0]).includes('A worker process has failed to exit gracefully')) error(...told);
  };
};
