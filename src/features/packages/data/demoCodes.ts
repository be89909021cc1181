import { HttpClient } from '@/core/api/HttpClient';
import { getDemoCodesUrl } from '@/platform/labelServices';

type DemoCode = { name: string; code: string };

/** On a developer's machine: what could be scanned. */
export async function getDemoCodes() {
  const url = getDemoCodesUrl();
  return url ? (await new HttpClient().get<DemoCode[]>(url)).data : [];
}
