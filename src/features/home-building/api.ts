import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/utils/paths';
import type { HomePageRecord, NotificationRecord, SurveyRecord } from './records';

export const getNotifications = (skip = 0) =>
  ApiService.get<NotificationRecord[]>(path`/notification/${skip}/All`);

export const getHomepage = (buildingId: number) =>
  ApiService.get<HomePageRecord>(`/homepage${query({ buildingId })}`);

/** The body is empty when there is nothing to answer. */
export const getAvailableSurvey = () => ApiService.get<SurveyRecord | ''>('/survey');

export const getSurveyData = (id: number | string) =>
  ApiService.get<SurveyRecord>(path`/survey/${id}`);
