/** A message box of the page's own: browsers deny theirs to a game inside a portal's page. */
const box = document.createElement('dialog');
box.className = 'notice';
box.innerHTML = '<p></p><form method="dialog"><button>确 定</button></form>';
// The game must not take the keys that close it.
box.addEventListener('keydown', (event) => event.stopPropagation());

/** What comes while another message is open joins it. */
export function notify(text: string): void {
  const line = box.querySelector('p')!;
  line.textContent = box.open ? `${line.textContent}\n${text}` : text;
  if (box.open) return;
  document.body.append(box);
  box.showModal();
}

/** Has nothing to press and stays until the page goes. It appears only when that takes a while. */
export function notifyWaiting(text: string): void {
  box.classList.add('waiting');
  if (box.open) box.querySelector('p')!.textContent = text;
  else notify(text);
}

/** At once, or when the player has read the message. */
export function whenRead(then: () => void): void {
  if (box.open) box.addEventListener('close', then, { once: true });
  else then();
}
