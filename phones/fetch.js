// A fake of the phones' `fetch` from `expo`, for cases in which it behaves differently from Node's.

/** Signals of the requests whose connection broke while the answer was arriving. */
const brokenOff = new WeakSet();

/** Ignores the app's timeouts until the connection has really broken, as answers may be slow on a busy machine. */
class PatientAbortController extends AbortController {
  abort(reason) {
    if (brokenOff.has(this.signal)) super.abort(reason);
  }
}

const createFetch = (system) =>
  async function phoneFetch(address, { signal, ...request } = {}) {
    const [refusedHeader] = Object.entries(request.headers ?? {}).find(([, value]) => /[^\t -~]/.test(value)) ?? [];
    if (system === 'android' && refusedHeader) throw new TypeError(`Unexpected char in the header ${refusedHeader}`);
    const response = await fetch(address, request);

    /** After a broken connection Android returns the part received so far, and an iPhone never settles. */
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
