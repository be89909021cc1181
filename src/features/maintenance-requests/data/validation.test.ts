import { errorsOf } from '@/core/forms/useForm';
import type { MaintenanceIntegration } from '../records';
import { getValidationSchema, type MaintenanceRequestValues } from './validation';

const filled = {
  locationType: 1,
  commonArea: '',
  category: 'PLUMBING',
  priority: 'High',
  problem: '7',
  issue: '7',
  issueLocation: 0,
  maintenanceIssueLocation: 'Kitchen',
  location: ['Kitchen'],
  description: 'It drips.',
  briefDescription: 'Faucet',
  entryNote: 'Ring twice.',
  covid: 'No',
  flu: '',
} as MaintenanceRequestValues;

const tooLong = 'Max length of description is 255 characters';

test.each<[MaintenanceIntegration | null, Partial<MaintenanceRequestValues>, object]>([
  [null, { description: 'x'.repeat(256) }, { description: tooLong }],
  ['realPage', {}, {}],
  ['realPage', { locationType: 4 }, { commonArea: 'Required' }],
  ['entrata', {}, { issueLocation: 'Issue location cannot be 0' }],
  ['entrata', { issueLocation: '' }, { issueLocation: 'Issue location is required' }],
  ['entrata', { issueLocation: '11', entryNote: 'x'.repeat(256) }, { entryNote: tooLong }],
  ['yardi', { briefDescription: '' }, { briefDescription: 'Required' }],
  ['salesforce', { description: 'x'.repeat(256), problem: '' }, {}],
  ['salesforce', { category: 'Heating/Cooling', problem: '' }, { problem: 'Required' }],
  ['salesforce', { covid: '' }, { covid: 'Required' }],
  ['resman', { location: [] }, { location: 'Required' }],
])('%s with %j', (system, changes, errors) => {
  expect(errorsOf(getValidationSchema(system), { ...filled, ...changes })).toEqual(errors);
});
