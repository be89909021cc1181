/*
 * Lets the resident pick or type a value for one reward and claim it after a confirmation. The
 * reward arrives complete in the route's params, and useClaim supplies the account, the form, the
 * parsed amount, the current problem and the steps of the claim. The footer button calls only
 * claim.ask; the claim goes on from the dialog, through claim.confirm. A picked value and a typed
 * one end in the same form field, so the button, the total and the dialog work alike for both.
 */
import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { GiftIcon } from 'phosphor-react-native/src/icons/Gift';
import { PercentIcon } from 'phosphor-react-native/src/icons/Percent';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import {
  COLOR_GREEN_200,
  COLOR_GREEN_600,
  ERROR_COLOR,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { getPercentageValue } from '../amounts';
import type { ClaimableReward } from '../records';
import { BalanceBox } from './BalanceBox';
import { RewardFact, RewardIntro } from './RewardIntro';
import { getRewardCategoryByType, getRewardPicture } from './rewardTypes';
import { useClaim } from './useClaim';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_LOYALTY_CLAIM_REWARD: { reward: ClaimableReward };
  }
}

/** One reward, and the value that the resident claims it for. */
export function ClaimReward({ navigation, route }: ScreenProps<'APP_LOYALTY_CLAIM_REWARD'>) {
  const { reward } = route.params;
  const { name, type, logo, extraPercentage, expiryInMonths } = reward;
  // Null, a missing list and an empty list all come out as an empty array here, so each of them
  // leads to the text field instead of the list of choices.
  const denominations = reward.availableDenominations ?? [];
  const hasChoice = denominations.length > 0;
  // What is left in claim is isAsking, ask, cancel and confirm, which drive the dialog. While
  // cents is null there is no amount to show, and the total in the footer stays hidden.
  const { account, details, form, cents, problem, ...claim } = useClaim(reward, navigation);
  // The amount goes in as cents, but the result is printed right after a dollar sign with no
  // further conversion. The footer and the dialog share it, so the resident confirms the same
  // figure that was shown, extra percentage included. The zeros only keep the call valid while
  // there is no amount or no extra.
  const total = getPercentageValue(cents ?? 0, extraPercentage ?? 0);

  // A problem appears in one place: above the button when there are choices, since that list shows
  // no error, and otherwise under the form field. The button stays disabled while there is a
  // problem or the field is empty. Choices are stored as strings, as typed text is, so 25 becomes
  // "25" with the label "$25". The select callback reads the first item of what it is given and so
  // needs a selection that is not empty.
  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <>
          {extraPercentage && cents !== null ? (
            <View style={styles.total}>
              <Text size="large" style={styles.totalText}>
                Total Value: ${total}
              </Text>
              <Text size="large" style={styles.totalText}>
                +{extraPercentage}%
              </Text>
            </View>
          ) : null}
          {hasChoice && problem ? (
            <Text accessibilityRole="alert" style={styles.problem}>
              {problem}
            </Text>
          ) : null}
          <Button
            size="large"
            disabled={Boolean(problem) || !form.values.value}
            loading={form.isSubmitting}
            onPress={claim.ask}
          >
            Claim Reward
          </Button>
        </>
      }
    >
      <BalanceBox details={details} error={account.error} onRetry={account.reload} />
      <RewardIntro name={name} picture={getRewardPicture(type, logo)}>
        {extraPercentage ? (
          <RewardFact icon={PercentIcon} color={COLOR_GREEN_600}>
            Earn {extraPercentage}% more with this reward
          </RewardFact>
        ) : null}
        <RewardFact icon={GiftIcon}>{getRewardCategoryByType(type)}</RewardFact>
        {expiryInMonths ? (
          <RewardFact icon={ClockIcon}>Expires in {expiryInMonths} month(s)</RewardFact>
        ) : null}
      </RewardIntro>

      <Text accessibilityRole="header" size="large" style={styles.heading}>
        {hasChoice ? 'Select' : 'Enter'} redemption value for the gift card
      </Text>
      {hasChoice ? (
        <MultiChoiceList
          data={denominations.map((value) => ({
            id: value,
            value: String(value),
            label: `$${value}`,
          }))}
          isDisabled={form.isSubmitting}
          onSelectCallback={([{ value }]) => form.setFieldValue('value', value)}
        />
      ) : (
        <FormField
          form={form}
          name="value"
          error={problem}
          placeholder="$ Enter value"
          inputMode="decimal"
          maxLength={8}
          autoCorrect={false}
          autoCapitalize="none"
          // The return key only closes the keyboard.
          onSubmitEditing={undefined}
        />
      )}

      <ConfirmationModal
        isVisible={claim.isAsking}
        pending={form.isSubmitting}
        onCancel={claim.cancel}
        onConfirm={claim.confirm}
        contentText={
          details?.requiresApproval
            ? `Would you like to redeem $${total} for the ${name}? Upon claiming, your request will be sent to the property manager for approval.`
            : `Do you want to confirm redeeming $${total} for the ${name}`
        }
      />
    </FormPage>
  );
}

/**
 * The problem text has its own bottom margin because it sits directly above the button in the
 * footer.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  heading: { fontWeight: '600' },
  problem: { marginBottom: 8, color: ERROR_COLOR },
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: SPACE.small,
    padding: SPACE.small,
    borderRadius: RADIUS.medium,
    backgroundColor: COLOR_GREEN_200,
  },
  totalText: { color: COLOR_GREEN_600, fontWeight: '600' },
});
