import { useState } from 'react';
import { Button } from '../../components/Button';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { Dialog } from '../../components/Dialog';
import { InvitationResult, type InvitationResults } from '../../components/InvitationResult';
import { useOverlay } from '../../components/OverlayProvider';
import { PermissionModal } from '../../components/PermissionModal';
import { showToast, toastConfigs } from '../../components/toast';
import { showAlert } from '../../platform/alert';
import { colors } from '../../resources/colors';
import { Section } from './Section';

const confirm = () =>
  ConfirmationModalNew.show({
    label: 'Leave the team?',
    messages: [{ message: 'You no longer see its hunts.' }],
    confirmText: 'Leave',
    cancelText: 'Stay',
    onCancel: ConfirmationModalNew.hide,
  });

const warn = () =>
  ConfirmationModalNew.show({
    label: 'Some invitations failed',
    messages: [
      { message: 'Karin Berg: invited', status: 200 },
      { message: 'Olle Lind: not a contact', status: 403 },
    ],
    confirmText: 'Ok',
  });

const results: InvitationResults = {
  success: [{ contact: 'karin@example.com', team: 'Northern team' }],
  failure: [{ contact: '+46 70 000 00 00', reason: 422, team: 'Northern team' }],
};

const toast = (type: keyof typeof toastConfigs) => () =>
  showToast({
    ...toastConfigs[type],
    title: type === 'error' ? 'Error' : 'Saved',
    textBody: type === 'error' ? "We couldn't save the team" : 'The team is up to date',
  });

/** Everything that lies over a screen, each behind the button that opens it. */
export const Layers = () => {
  const { showOverlay } = useOverlay();
  const [isAsking, setAsking] = useState(false);
  const [isChoosing, setChoosing] = useState(false);
  const [isTelling, setTelling] = useState(false);
  const closeDialog = () => setChoosing(false);
  const openers: [string, () => void][] = [
    ['Confirmation', confirm],
    ['Confirmation with results', warn],
    ['Dialog', () => setChoosing(true)],
    ['Permission', () => setAsking(true)],
    ['Results of invitations', () => setTelling(true)],
    ['Alert', () => showAlert('No connection', 'Try again when you have a signal.')],
    ['Busy overlay', () => showOverlay('Sending to the collar…')],
    ['Toast of success', toast('success')],
    ['Toast of failure', toast('error')],
  ];
  return (
    <Section title="Layers">
      {openers.map(([name, open]) => (
        <Button key={name} style={{ backgroundColor: colors.brown }} onPress={open}>
          {name}
        </Button>
      ))}
      <Dialog
        isVisible={isChoosing}
        title="Save changes?"
        subTitle="What you have changed is lost otherwise."
        affirmativeButton={{ label: 'Save', action: closeDialog }}
        dismissiveButton={{ label: 'Discard', action: closeDialog }}
        onClose={closeDialog}
      />
      <PermissionModal isVisible={isAsking} onClose={() => setAsking(false)} />
      <InvitationResult
        isVisible={isTelling}
        invitationResults={results}
        onClosePress={() => setTelling(false)}
      />
    </Section>
  );
};
