// `fetch` as the phones have it from `expo`, for where it differs from Node's.

/** The requests whose answers have broken off. */
const brokenOff = new WeakSet();

/** A busy machine may answer later than people wait, so a request is given up only after its line has dropped. */
class PatientAbortController extends AbortController {
  abort(reason) {
    if (brokenOff.has(this.signal)) super.abort(reason);
  }
}

const createFetch = (system) =>
  async function phoneFetch(address, { signal, ...request } = {}) {
    const refused = Object.entries(request.headers ?? {}).find(([, value]) => /[^\t -~]/.test(value));
    if (system === 'android' && refused) throw new TypeError(`Unexpected char in the header ${refused}`);
    const response = await fetch(address, request);

    /** After the line has dropped, Android gives what came until then, and an iPhone never answers. */
    async function text() {
      const parts = [];
      try {
        for await (const part of response.body ?? []) parts.push(part);
      } catch {
        if (signal) brokenOff.add(signal);
        if (system === 'ios') return new Promise(() => {});
      }
      return Buffer.concat(parts).toString();
    }
    return Object.assign(response, { text });
  };

module.exports = { createFetch, PatientAbortController };
