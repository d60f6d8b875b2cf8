export default function LeftOut() {
  throw new Error('This part of a library is left out of the browser build: see tools/slimmer.');
}
