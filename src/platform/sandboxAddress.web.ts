export const sandboxAddress = window.location.origin;
