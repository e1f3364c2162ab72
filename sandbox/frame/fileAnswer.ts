/**
 * Answers with a file, or with the part that the request's `Range` header asks for. Safari only plays videos whose
 * server supports this.
 */
export async function fileAnswer(file: Blob, range: string | null | undefined, headers: Record<string, string>) {
  const allHeaders = { ...headers, 'Content-Type': file.type, 'Accept-Ranges': 'bytes' };
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  const start = Number(from);
  const end = Math.min(to ? Number(to) : Infinity, file.size - 1);
  if (from === undefined || start > end) return new Response(await file.arrayBuffer(), { headers: allHeaders });
  return new Response(await file.slice(start, end + 1).arrayBuffer(), {
    status: 206,
    headers: { ...allHeaders, 'Content-Range': `bytes ${start}-${end}/${file.size}` },
  });
}
