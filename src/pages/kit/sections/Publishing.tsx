export default function Publishing() { return null; }
