export default function Pressables() { return null; }
