// Connects a page to the app in browsers, where the app is the parent window. On phones, the web view does this. Both
// talk through a `MessageChannel`, and the app can only send the commands below.
(() => {
  if (window.parent === window) return;
  const { status } = document.currentScript.dataset;
  const { port1: port, port2: appPort } = new MessageChannel();
  const tell = (report) => port.postMessage({ url: window.location.href, ...report });

  window.ReactNativeWebView = { postMessage: (text) => tell({ kind: 'message', text }) };

  const commands = {
    post: ({ text }) => window.postMessage(text, '*'),
    scrollToTop: () => window.scrollTo({ top: 0, behavior: 'smooth' }),
  };
  port.onmessage = ({ data }) => {
    if (Object.hasOwn(commands, data.name)) commands[data.name](data);
  };

  document.addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || link.getAttribute('href').startsWith('#')) return;
    event.preventDefault();
    tell({ kind: 'link', url: link.href });
  });
  document.addEventListener('keydown', ({ key }) => key === 'Escape' && tell({ kind: 'back' }));
  const { replaceState } = window.history;
  window.history.replaceState = function (...given) {
    replaceState.apply(this, given);
    tell({ kind: 'moved' });
  };
  window.addEventListener('load', () => tell({ kind: 'loaded', status: Number(status) }));

  window.parent.postMessage({ bridge: 'hello', title: document.title }, '*', [appPort]);
})();
