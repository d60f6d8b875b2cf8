const STYLE =
  'position:fixed;left:50%;bottom:12%;transform:translateX(-50%);padding:10px 18px;border-radius:20px;' +
  'background:#333d;color:#fff;font-size:14px;white-space:nowrap;pointer-events:none;z-index:2147483647';

export function showSystemToast(message: string) {
  const toast = Object.assign(document.createElement('div'), { role: 'status', textContent: message });
  toast.style.cssText = STYLE;
  document.body.append(toast);
  setTimeout(() => toast.remove(), 2000);
}
