/** VoiceOver or TalkBack. It is off until `switchOn`, and keeps what the app has it say. */
export function modules(phone) {
  const isOn = (done) => done(phone.reader.isOn);
  const say = (text) => phone.reader.said.push(text);
  return phone.system === 'ios'
    ? {
        AccessibilityManager: {
          getCurrentVoiceOverState: isOn,
          announceForAccessibility: say,
          announceForAccessibilityWithOptions: say,
        },
      }
    : { AccessibilityInfo: { isTouchExplorationEnabled: isOn, announceForAccessibility: say } };
}

export function switchOn({ system, reader, emit }) {
  reader.isOn = true;
  emit(system === 'ios' ? 'screenReaderChanged' : 'touchExplorationDidChange', true);
}
