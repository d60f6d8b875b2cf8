export const reportTypes = Object.entries({
  色情低俗: ['露骨內容', '性暗示', '低俗表演'],
  違法違規: ['賭博詐騙', '違禁物品', '危險行為'],
  不實信息: ['虛假新聞', '標題黨', '斷章取義'],
  侵犯權益: ['抄襲搬運', '洩露隱私', '惡意誹謗'],
})
  .flatMap(([Kind, reasons]) => reasons.map((Describe) => ({ Kind, Describe })))
  .map((type, index) => ({ ID: index + 1, ...type }));
