import { ApiService } from '@/core/api/ApiService';
import { path, query } from '@/core/links/paths';
import type {
  BuildingEssentialItem,
  HomePageRecord,
  NotificationRecord,
  PerkRecord,
  SurveyRecord,
  SurveyResponse,
  TransitData,
} from './records';

export const getNotifications = (skip = 0) =>
  ApiService.get<NotificationRecord[]>(path`/notification/${skip}/All`);

export const getHomepage = (buildingId: number) =>
  ApiService.get<HomePageRecord>(`/homepage${query({ buildingId })}`);

/** The body is empty when there is nothing to answer. */
export const getAvailableSurvey = () => ApiService.get<SurveyRecord | ''>('/survey');

export const getSurveyData = (id: number | string) =>
  ApiService.get<SurveyRecord>(path`/survey/${id}`);

export const postSurveyResponse = (id: number, response: SurveyResponse) =>
  ApiService.post(path`/survey/${id}/answer`, response);

/** The body is empty where nothing stops nearby. */
export const getTransitData = (buildingId: number) =>
  ApiService.get<TransitData | ''>(path`/tv-app/buildingId/${buildingId}/transit`);

export const getBuildingEssentials = (buildingId: number) =>
  ApiService.get<(BuildingEssentialItem & { position: number })[]>(
    path`/building-essential/${buildingId}`,
  );

export const getNeighbourhoodPerks = () => ApiService.get<PerkRecord[]>('/neighbourhood');

export const getNeighbourhoodPerksByBuildingId = (buildingId: number) =>
  ApiService.get<PerkRecord[]>(path`/neighbourhood/building/${buildingId}`);
