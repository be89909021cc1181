/* Requests, web sockets, and whether the phone is online. */
const {
  add,
  base64Of,
  bytesOf,
  commands,
  emit,
  fileAt,
  http,
  joined,
  later,
  note,
  receivers,
  send,
  start,
  utf8,
} = phone;

const blobs = new Map();

/** As NetworkingModule.kt builds it, with its refusals. */
function bodyOf(method, headers, data) {
  if (!data || /^(get|head)$/i.test(method)) return null;
  const type = headers['content-type'];
  const needsType = () => {
    if (!type) throw new Error('Payload is set but no content-type header specified');
  };
  if ('blob' in data)
    return blobs.get(data.blob.blobId).slice(data.blob.offset, data.blob.offset + data.blob.size);
  if ('string' in data) return (needsType(), utf8(data.string));
  if ('base64' in data) return (needsType(), bytesOf(data.base64));
  if ('uri' in data) return (needsType(), fileAt(data.uri));
  if ('formData' in data) {
    const boundary = '----headless';
    headers['content-type'] =
      `${(type ?? 'multipart/form-data').split(';')[0]}; boundary=${boundary}`;
    const parts = data.formData.map((part) => {
      const own = Object.fromEntries(
        part.headers.map(([name, value]) => [name.toLowerCase(), value]),
      );
      if (typeof part.string !== 'string' && !own['content-type'])
        throw new Error('Binary FormData part needs a content-type header.');
      const head = Object.entries(own).map(([name, value]) => `${name}: ${value}\r\n`);
      const content = typeof part.string === 'string' ? utf8(part.string) : fileAt(part.uri);
      return joined([utf8(`--${boundary}\r\n${head.join('')}\r\n`), content, utf8('\r\n')]);
    });
    return joined([...parts, utf8(`--${boundary}--\r\n`)]);
  }
  return new Uint8Array(0);
}
const aborted = new Set();
/** How to end the requests that wait for their answers. */
const waiting = new Set();
/** What a phone keeps of answers, in a file that outlives the app, unless it is told not to. */
const kept = new Map();
commands.keptAnswers = () => [...kept.values()];
add('Networking', {
  async sendRequest(method, url, id, headerList, data, responseType, isIncremental, timeout) {
    const headers = Object.fromEntries(
      headerList.map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    let isOver = false;
    const end = (error, isTimeout) => {
      if (isOver) return;
      isOver = true;
      waiting.delete(end);
      emit('didCompleteNetworkResponse', isTimeout ? [id, error, true] : [id, error]);
    };
    let body;
    try {
      body = bodyOf(method, headers, data);
    } catch (error) {
      note('refused request', `${method} ${url}: ${error.message}`);
      return end(error.message);
    }
    if (timeout) later(() => end('timeout', true), timeout);
    if (!isOnline) return end('Unable to resolve host');
    waiting.add(end);
    const answer = await http({ method, url, headers, body: body && base64Of(body) });
    if (isOver || aborted.has(id)) return;
    if (answer.error) return end(answer.error);
    emit('didReceiveNetworkResponse', [id, answer.status, answer.headers, url]);
    const bytes = bytesOf(answer.body ?? '');
    const rules = `${headers['cache-control']} ${answer.headers['cache-control']}`;
    if (method === 'GET' && answer.status === 200 && !rules.includes('no-store'))
      kept.set(url, new TextDecoder().decode(bytes));
    if (responseType === 'blob') {
      emit('didReceiveNetworkData', [
        id,
        { blobId: keepBlob(bytes), offset: 0, size: bytes.length },
      ]);
    } else if (responseType === 'base64') emit('didReceiveNetworkData', [id, answer.body ?? '']);
    else if (isIncremental) {
      emit('didReceiveNetworkIncrementalData', [
        id,
        new TextDecoder().decode(bytes),
        bytes.length,
        bytes.length,
      ]);
    } else emit('didReceiveNetworkData', [id, new TextDecoder().decode(bytes)]);
    end(null);
  },
  abortRequest: (id) => void aborted.add(id),
  clearCookies: (done) => later(() => done(true)),
});

let blobCount = 0;
const keepBlob = (bytes) => {
  const id = `blob-${++blobCount}`;
  blobs.set(id, bytes);
  return id;
};
globalThis.__blobCollectorProvider = () => ({});
add('BlobModule', {
  getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'app.blobs' }),
  createFromParts(parts, id) {
    blobs.set(
      id,
      joined(
        parts.map(({ type, data }) =>
          type === 'string'
            ? utf8(data)
            : blobs.get(data.blobId).slice(data.offset, data.offset + data.size),
        ),
      ),
    );
  },
  release: (id) => void blobs.delete(id),
});
const blobBytes = ({ blobId, offset, size }) => blobs.get(blobId).slice(offset, offset + size);
add('FileReaderModule', {
  readAsText: (blob) => new TextDecoder().decode(blobBytes(blob)),
  readAsDataURL: (blob) =>
    `data:${blob.type || 'application/octet-stream'};base64,${base64Of(blobBytes(blob))}`,
});

// Without a network the phone breaks off what was open, and nothing new opens.
const sockets = new Set();
const breakOff = (id, message) => {
  if (sockets.delete(id)) send({ type: 'socket', id, close: 1001 });
  emit('websocketFailed', { id, message });
};
add('WebSocketModule', {
  connect(url, protocols, options, id) {
    if (!isOnline) return breakOff(id, 'Unable to resolve host');
    sockets.add(id);
    send({ type: 'socket', id, open: url });
  },
  sendBinary: (data, id) => send({ type: 'socket', id, data }),
  close(code, reason, id) {
    sockets.delete(id);
    send({ type: 'socket', id, close: code });
  },
});
receivers.socket = ({ id, event, data }) => {
  if (!sockets.has(id)) return;
  if (event === 'open') emit('websocketOpen', { id, protocol: '' });
  else emit('websocketMessage', { id, type: 'binary', data });
};

let isOnline = !start.isOffline;
const network = () =>
  isOnline
    ? {
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        isWifiEnabled: true,
        details: { isConnectionExpensive: false },
      }
    : {
        type: 'none',
        isConnected: false,
        isInternetReachable: false,
        isWifiEnabled: false,
        details: null,
      };
add('RNCNetInfo', { getCurrentState: network });
commands.network = (isThere) => {
  isOnline = isThere;
  const lost = 'Software caused connection abort';
  if (!isOnline) {
    for (const id of sockets) breakOff(id, lost);
    for (const end of waiting) end(lost);
  }
  emit('netInfo.networkStatusDidChange', network());
};

phone.isOnline = () => isOnline;
