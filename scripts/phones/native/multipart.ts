import type { SendRequest } from './requests';

/** A field of a form that the app sends. A file has its `uri` on the phone. */
export interface FormPart {
  headers: Record<string, string> | [string, string][];
  string?: string;
  uri?: string;
}

const boundary = 'a-part-of-the-form';

/** Encodes a form as phones do. The contents of its files come from the sandbox. */
export async function multipart(parts: FormPart[], sendRequest: SendRequest) {
  const encoded = await Promise.all(
    parts.map(async ({ headers, string = '', uri }) => {
      const headerList = Array.isArray(headers) ? headers : Object.entries(headers);
      const head = headerList.map(([name, value]) => `${name}: ${value}\r\n`).join('');
      const content = uri ? (await sendRequest({ url: uri })).body : Buffer.from(string);
      return [Buffer.from(`--${boundary}\r\n${head}\r\n`), content, Buffer.from('\r\n')];
    }),
  );
  return {
    type: `multipart/form-data; boundary=${boundary}`,
    body: Buffer.concat([...encoded.flat(), Buffer.from(`--${boundary}--\r\n`)]),
  };
}
