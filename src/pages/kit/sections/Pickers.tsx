export default function Pickers() { return null; }
