import { http } from '@/api/http';
import { type QueryValue, toQuery } from '@/api/query';

/** Fetches rows from one of the API's newer lists, which return only the fields that `query` names. */
export async function fetchRows<Row>(path: string, query: Record<string, QueryValue>): Promise<Row[]> {
  const { data } = await http.get<{ data: Row[] }>(`${path}?${toQuery(query)}`);
  if (!Array.isArray(data?.data)) throw new Error('The answer holds no rows');
  return data.data;
}
