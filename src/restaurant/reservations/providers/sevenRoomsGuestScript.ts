/**
 * Leads past the widget's sign-in screen, in both directions: social sign-in doesn't work in a web
 * view. It runs in the widget's page.
 */
export const sevenRoomsGuestScript = `
  (function () {
    var GUEST = 'Continue as guest';
    var hasSkipped = false;
    var nothing = function () {};
    window.google = { accounts: { id: { initialize: nothing, renderButton: nothing } } };

    function buttons(selector, isGuest) {
      return Array.from(document.querySelectorAll(selector)).filter(function (button) {
        return (button.textContent === GUEST) === isGuest;
      });
    }

    function skipSignIn() {
      var back = document.querySelector('button[aria-label="Back"]');
      var guest = buttons('button', true);
      var social = buttons('#dining-widget-app button', false).slice(1);
      if (guest.length !== 1) return;
      hasSkipped = !hasSkipped;
      if (!hasSkipped) return back && back.click();
      guest[0].click();
      social.forEach(function (button) { button.style.display = 'none'; });
    }

    new MutationObserver(skipSignIn).observe(document, {
      attributes: true, childList: true, characterData: true, subtree: true
    });
  })();
`;
