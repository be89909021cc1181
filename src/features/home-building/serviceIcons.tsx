import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import {
  CatSitting,
  ClosetAudit,
  Declutter,
  DogGrooming,
  DogWalking,
  FurnitureAssembly,
  Hair,
  Handyman,
  Housekeeping,
  Massage,
  MealDelivery,
  Moving,
  Nails,
  Nutrition,
  PackingEcoBox,
  PersonalTraining,
  PetVisit,
  SkinTreatments,
  Smarthome,
  TVMounting,
  VirtualTraining,
} from '@/components/icons';
import { ImageIcon, type ImageIconName } from '@/components/icons/ImageIcon';
import type { ServiceIconProps } from '@/components/icons/services/serviceIcon';
import { isOstrevin } from '@/core/config';

type Icon = [Drawing: ComponentType<ServiceIconProps>, brandPicture?: ImageIconName];

/** By the server's keys. */
const ICONS = new Map<string, Icon>([
  ['housekeeping', [Housekeeping, 'Housekeeping']],
  ['personalTraining', [PersonalTraining, 'PersonalTraining']],
  ['massage', [Massage, 'Massage']],
  ['nutrition', [Nutrition, 'Nutrition']],
  ['mealDelivery', [MealDelivery, 'Nutrition']],
  ['virtualTraining', [VirtualTraining, 'PersonalTraining']],
  ['catSitting', [CatSitting, 'PetServices']],
  ['dogWalking', [DogWalking, 'PetServices']],
  ['dogGrooming', [DogGrooming, 'PetServices']],
  ['smarthome', [Smarthome]],
  ['tvMounting', [TVMounting, 'TV']],
  ['furnitureAssembly', [FurnitureAssembly, 'Furniture']],
  ['packingEcoBox', [PackingEcoBox]],
  ['moving', [Moving]],
  ['declutter', [Declutter]],
  ['nails', [Nails]],
  ['hair', [Hair]],
  ['skinTreatments', [SkinTreatments]],
  ['closetAudit', [ClosetAudit]],
  ['petVisit', [PetVisit, 'PetServices']],
  ['handyman', [Handyman, 'Handyman']],
]);

/**
 * The icon of a service: a drawing in a circle with the given style, or one of the brand's pictures,
 * which has no circle. Null for a key that is unknown or missing.
 */
export function getServiceIcon(key?: string | null, containerStyle?: StyleProp<ViewStyle>) {
  const [Drawing, picture] = ICONS.get(key ?? '') ?? [];
  if (picture && isOstrevin()) {
    return <ImageIcon name={picture} size={24} style={{ marginRight: 28 }} />;
  }
  return Drawing ? <Drawing containerStyle={containerStyle} /> : null;
}
