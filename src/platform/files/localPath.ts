/** Adds "file://" to a local path; addresses with a scheme stay unchanged. */
export const getLocalPath = (path: string) => (!path || /^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);
