// A fake of the phones' `fetch` from `expo`, for cases in which it behaves differently from Node's.

/** Signals of the requests that never settle, so that only the app's timeout can end them. */
const stuck = new WeakSet();

/** Aborts only stuck requests, not even what the user cancels: a busy machine may exceed the app's timeouts. */
class PatientAbortController extends AbortController {
  abort(reason) {
    if (stuck.has(this.signal)) super.abort(reason);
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
        if (system === 'ios') {
          if (signal) stuck.add(signal);
          return new Promise(() => {});
        }
      }
      return Buffer.concat(parts).toString();
    }
    return Object.assign(response, { text });
  };

module.exports = { createFetch, PatientAbortController };
