/*
 * Shows the report form as a modal and sends its contents with `reportEntity`. The route
 * parameters say what is reported: they select the reasons, name the form draft and decide whether
 * a rider can be blocked along with it. Reason, message and blocking choice live in that draft,
 * and the controls read and change them only through it. Sending closes the screen first and
 * finishes afterwards: a failure goes to the notification bar, while a success starts the optional
 * block, logs an event and shows an alert.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { View } from 'react-native';
import { reportEntity } from '@/api/reports';
import { Analytics, Prefixes } from '@/core/analytics';
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { DomainObjects } from '@/model/entities';
import { blockDoubleTap, useDoubleTapGuard } from '@/platform/doubleTapGuard';
import { OverlayStage } from '@/platform/modals/OverlayStage';
import { PrimaryButton } from '@/shared/components/buttons';
import { Checkbox } from '@/shared/forms/Checkbox';
import { Input } from '@/shared/forms/Input';
import { RadioGroup } from '@/shared/forms/RadioGroup';
import { useFormDraft } from '@/shared/forms/useFormDraft';
import {
  Divider,
  TransparentBackgroundModal,
  TransparentRow,
} from '@/shared/modals/TransparentBackgroundModal';
import { useResultAlert } from '@/shared/modals/useResultAlert';
import { BackButton } from '@/shared/navigation/BackButton';
import type { SignedInParams } from '@/shared/navigation/routeParams';
import { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
import { useBlockedProfilesContext } from '@/shared/profile/blocked/BlockedProfilesProvider';
import { useCanBlock } from '@/shared/profile/blocked/useCanBlock';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { Body, Title4 } from '@/shared/typography';
import { useReportReasons } from './useReportReasons';

interface Report {
  /**
   * The `key` of the chosen reason, not its translated label. An empty string means that nothing
   * is chosen yet.
   */
  readonly reason: string;
  readonly message: string;
  /**
   * Only a wish until the report has been sent: `send` also requires `canBlock` and a known
   * `rider` before it blocks.
   */
  readonly isBlocking: boolean;
}

type ScreenProps = NativeStackScreenProps<SignedInParams, 'Report'>;

/** Reports a post, a comment, a rider or anything else to the moderators, and optionally blocks its author. */
export const ReportScreen = (screen: ScreenProps) => (
  <OverlayStage>
    <ReportCard {...screen} />
  </OverlayStage>
);

/**
 * Separate from `ReportScreen` because a hook sees only the context provided above its own
 * component: here the hooks run below `OverlayStage`, one level up they would run above it.
 */
function ReportCard({ navigation, route }: ScreenProps) {
  const { entityType, reportedId, profileId, username = '' } = route.params;
  // While `reasons` is `null`, the list is not drawn and an empty `reason` does not disable the
  // send button, so a report with just a message can go out. Once there are reasons, one must be
  // chosen.
  const { reasons } = useReportReasons(entityType);
  // The reasons push down the controls below them.
  useDoubleTapGuard(reasons);
  const { block } = useBlockedProfilesContext();
  const notificationBar = useNotificationBar();
  const beginResult = useResultAlert();
  // The reported id is part of the draft's name, so a text begun for one post does not turn up in
  // the report of another: ids 17 and 18 give `report/17` and `report/18`.
  const { form, change, save } = useFormDraft<Report, unknown>({
    name: `report/${reportedId}`,
    initial: { reason: '', message: '', isBlocking: false },
    resume: (draft) => draft.form,
    onSaved: () => {},
  });
  const { reason, message, isBlocking } = form;
  // A club has no single rider who could be blocked.
  const rider = entityType === DomainObjects.Profile ? reportedId : profileId;
  // Hides the checkbox when false. `send` tests it again, because a resumed draft can bring back
  // `isBlocking: true` although no checkbox is shown now.
  const canBlock = useCanBlock(rider);

  // Continues after the screen has closed, with the form values, `rider` and `canBlock` of the
  // render in which the button was pressed.
  async function send() {
    blockDoubleTap();
    navigation.goBack();
    // Obtained before the request starts, but called only after a success. The failure path leaves
    // it unused and reports through the notification bar.
    const showResult = beginResult();
    try {
      await save(() => reportEntity(reportedId, profileId, entityType, reason, message));
    } catch (error) {
      // Returning here skips the block, the analytics event and the thanks, so all three imply a
      // report that went through.
      logger.error(error);
      notificationBar.error(error, I18n.t('client.errors.general'));
      return;
    }
    // Not before: blocking hides the reported content, and a failed report could not be retried. `block` shows its own
    // result, at the bottom, because the alert below is in the middle.
    if (isBlocking && canBlock && rider) void block({ sink: rider, username }, { position: 'bottom' });
    Analytics.logEvent(Prefixes.REPORT).entity().sendWithParameters({ entityType, reportedId });
    const { title, message: thanks, confirm } = I18n.t('client.components.reportModal.sentReport');
    showResult({ title, message: thanks, buttons: [{ text: confirm }] }, 'success');
  }

  return (
    <TransparentBackgroundModal
      label={I18n.t('client.components.reportModal.title')}
      onPress={navigation.goBack}
      footer={
        <Footer>
          <PrimaryButton
            size="md"
            title={I18n.t('client.components.reportModal.sendBtn')}
            disabled={reasons !== null && !reason}
            onPress={send}
          />
        </Footer>
      }
    >
      <Header>
        <BackButton />
        <Title role="heading">{I18n.t('client.components.reportModal.title')}</Title>
      </Header>
      <Form>
        {reasons && <Body mb={0}>{I18n.t('client.components.reportModal.subTitle')}</Body>}
        <Divider />
        {reasons && (
          <RadioGroup
            items={[...reasons.values()].map(({ key, description = key }) => ({
              value: key,
              label: I18n.tWithFallback(
                `server.collections.reportreasons.${description}.description`,
                description,
              ),
            }))}
            selected={reason}
            onChange={(chosen) => change({ reason: chosen })}
          />
        )}
        <Divider />
        <Input
          multiline
          numberOfLines={2}
          label={I18n.t('client.components.reportModal.textInput')}
          placeholder={I18n.t('client.moreTab.feedbackScreen.detailsPlaceholder')}
          value={message}
          onChangeText={(text) => change({ message: text })}
        />
        <Divider />
        {canBlock && (
          <Checkbox checked={isBlocking} onPress={() => change({ isBlocking: !isBlocking })}>
            {I18n.t('client.components.reportModal.block')}
          </Checkbox>
        )}
      </Form>
    </TransparentBackgroundModal>
  );
}

const Header = styled(TransparentRow)({ alignItems: 'center' });
/** Centred: the space at its right is as wide as the button at its left. */
const Title = styled(Title4)({ flex: 1, textAlign: 'center', marginRight: 50 });
const Form = styled(View)({ paddingHorizontal: spacing(2) });
const Footer = styled(View)({ alignItems: 'center', paddingTop: spacing(2) });
