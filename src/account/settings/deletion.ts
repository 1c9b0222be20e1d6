/** How far the deletion of an account has come. */
export type Deletion = {
  /** What the backend has accepted. Once it is there, the member is asked for the code. */
  proof?: { password: string; token: string };
  /** Why the present step has failed, in the member's words. */
  refusal?: string;
};

export type DeletionEvent =
  | { type: 'passwordAccepted'; password: string; token: string }
  | { type: 'passwordRefused' | 'codeSent' | 'codeRefused' | 'typed' };

export function deletionAfter(deletion: Deletion, event: DeletionEvent): Deletion {
  const { proof, refusal } = deletion;
  switch (event.type) {
    // A new code is asked for with the password too, and neither outcome of that shows.
    case 'passwordAccepted':
      return { proof: { password: event.password, token: event.token }, refusal: proof && refusal };
    case 'passwordRefused':
      return proof ? deletion : { refusal: 'Invalid password' };
    case 'codeRefused':
      return { proof, refusal: 'Invalid verification code.' };
    case 'codeSent':
    case 'typed':
      return { proof };
  }
}
