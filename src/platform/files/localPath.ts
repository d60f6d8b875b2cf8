/** The address of a local path; what has a scheme already stays as it is. */
export const getLocalPath = (path: string) => (!path || /^[a-z][a-z\d+.-]*:/i.test(path) ? path : `file://${path}`);
