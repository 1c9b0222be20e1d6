import { SavoraAPI } from '@/core/api/SavoraAPI';
import { usePersistedQuery } from '@/core/queryCache';
import { device } from '@/platform/system/device';
import { builtInEnterprises } from './builtInEnterprises';
import {
  type Enterprise,
  type EnterpriseRecord,
  isEnterprisesReply,
  transformEnterprise,
} from './enterpriseRecord';

const ofThisApp = (records: EnterpriseRecord[]) =>
  records.find((record) => record.bundle_ids.includes(device.bundleId));

/** The server's record of the running edition, or null. A failure leaves the known one in effect. */
export async function getLatestEnterpriseConfig(): Promise<Enterprise | null> {
  const { data } = await SavoraAPI().get('/api/v5/enterprises');
  if (!isEnterprisesReply(data)) throw new Error('The edition records can’t be read');
  const record = ofThisApp(data.enterprises);
  return record ? transformEnterprise(record) : null;
}

export function loadBundledEnterpriseConfig(): Enterprise {
  const record = ofThisApp(builtInEnterprises.enterprises);
  if (!record)
    throw new Error(`Could not find matching enterprise for this bundle id: ${device.bundleId}`);
  return transformEnterprise(record);
}

let bundled: Enterprise | undefined;

/** The edition record in effect: the server's latest, which only `update` fetches, or the built-in one. */
export function useEnterprisesCache() {
  const query = usePersistedQuery('enterprises', getLatestEnterpriseConfig, {
    disableInitialFetch: true,
  });
  if (query.data) return { ...query, data: query.data };
  bundled ??= loadBundledEnterpriseConfig();
  return { ...query, data: bundled };
}
