import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type usePlan } from '@/checkout/shared/usePlan';
import { operationsApi } from '@/core/api/operationsApi';
import { type AttendanceCorrectionRequest, type NewAttendanceCorrection } from '@/core/api/records/attendance';
import { parseIsoDate } from '@/core/calendar';
import { useEditor } from '@/core/data/useEditor';
import { useField } from '@/core/data/useFields';
import { useLoad } from '@/core/data/useLoad';
import { useToday } from '@/core/data/useTime';
import { useBackAction } from '@/core/navigation/useBackAction';
import { useAuth } from '@/core/session/AuthProvider';
import { rememberPress } from '@/platform/quickPress';
import { Button } from '@/ui/button/Button';
import { FormCard } from '@/ui/form/FormCard';
import { FormError } from '@/ui/form/FormError';
import { FormField } from '@/ui/form/FormField';
import { KevrandoDateInput } from '@/ui/form/KevrandoDateInput';
import { Notice } from '@/ui/form/Notice';
import { SelectField } from '@/ui/form/SelectField';
import { FailureCard } from '@/ui/loading/FailureCard';
import { ActionBar } from '@/ui/screen/ActionBar';
import { AppScreen } from '@/ui/screen/AppScreen';
import { BodyText } from '@/ui/text/BodyText';
import { spacing } from '@/ui/theme/theme';

import { noEntries, readCorrection, UNKNOWN_PLAN } from './correctionEntries';
import { FailedCorrection } from './FailedCorrection';
import { sendCorrection } from './playerCorrections';
import { SubmittedCorrection } from './SubmittedCorrection';

type CorrectionFormProps = Pick<ReturnType<typeof usePlan>, 'history' | 'enrollment'> & {
  header: ReactNode;
  playerId: string;
};

/** What is entered stays, whatever becomes of it, until it has been sent. */
export function CorrectionForm({ header, playerId, history, enrollment }: CorrectionFormProps) {
  const { accessToken = '' } = useAuth().session ?? {};
  const batches = useLoad(operationsApi.listBatches, enrollment && [enrollment.academy_id, accessToken], {
    failure: 'Unable to load the batches of the academy.',
  });
  const [submitted, setSubmitted] = useState<AttendanceCorrectionRequest>();
  const [hasFailed, setHasFailed] = useState(false);

  const { fields, values, save, isSaving, error, say } = useEditor(noEntries, {
    save: async (_entered, _stored, request: NewAttendanceCorrection) =>
      setSubmitted(await sendCorrection(request, accessToken)),
    failure: 'The request could not be submitted. Please try again.',
    onFailure: () => setHasFailed(true),
  });
  const [issue, setIssue] = useField(fields.issue);
  const [day, setDay] = useField(fields.day);
  const [batchName, setBatchName] = useField(fields.batchName);
  const today = parseIsoDate(useToday());

  const submit = () => {
    rememberPress();
    const request = readCorrection(values(), playerId, enrollment, batches.data ?? []);
    if (typeof request === 'string') say(request);
    else void save(request);
  };
  const returnToForm = () => {
    say();
    setHasFailed(false);
  };
  useBackAction(hasFailed && !submitted && !isSaving, returnToForm);

  if (submitted) return <SubmittedCorrection request={submitted} />;
  if (hasFailed) return <FailedCorrection reason={error} isSending={isSaving} onRetry={submit} onBack={returnToForm} />;

  const names = [...new Set(batches.data?.map(({ name }) => name))];
  const reload = () => Promise.all([history.reload(), batches.reload()]);
  const failure = history.error ?? batches.error;
  return (
    <View style={styles.screen}>
      <AppScreen header={header} onRefresh={reload} refreshing={history.isLoading || batches.isLoading}>
        <BodyText>
          Spotted a discrepancy in your training data? Fill out the form below and our team will review the request
          within 24 hours.
        </BodyText>
        {failure !== undefined && <FailureCard title="Could not load form" reason={failure} onRetry={reload} />}
        {!enrollment && <Notice tone="warning">{UNKNOWN_PLAN}</Notice>}
        <FormCard>
          <SelectField
            label="Issue category"
            placeholder="Select category..."
            choices={[
              { value: 'marked_incorrect_attendance', label: 'Marked Incorrect Attendance' },
              { value: 'attendance_not_marked', label: 'Has not Marked Attendance' },
            ]}
            chosen={issue}
            onChoose={setIssue}
          />
          <KevrandoDateInput label="Date of session" value={day} onChange={setDay} maxDate={today} />
          <SelectField
            label="Batch / academy info"
            aria-label="Select batch or academy"
            placeholder={
              names.length > 0 || batches.isLoading ? 'Select batch...' : 'No academy batches are available.'
            }
            disabled={names.length === 0}
            choices={names.map((name) => ({ value: name, label: name }))}
            chosen={batchName}
            onChoose={setBatchName}
          />
          <FormField
            label="Description of discrepancy"
            placeholder="Provide detailed information regarding the session or payment error..."
            lines={5}
            field={fields.description}
          />
        </FormCard>
      </AppScreen>
      <ActionBar>
        <View style={styles.actions}>
          <FormError>{error}</FormError>
          <Button icon="send-outline" loading={isSaving} loadingLabel="SUBMITTING..." onPress={submit}>
            SUBMIT REQUEST
          </Button>
        </View>
      </ActionBar>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, actions: { gap: spacing.sm } });
