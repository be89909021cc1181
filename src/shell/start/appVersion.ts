import { ApiService } from '@/core/api/ApiService';
import { query } from '@/core/links/paths';

export type AppVersionData = {
  latestAvailableVersion: string;
  minimumRequiredVersion: string;
};

/** What the update window needs to know. */
export type AppUpdate = AppVersionData & { mustUpdate: boolean; appStoreLink?: string };

export const getAppVersionData = (platform: string) =>
  ApiService.get<AppVersionData>(`/mobile/version${query({ platform })}`);
