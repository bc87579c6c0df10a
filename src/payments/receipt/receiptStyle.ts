/** For a sheet of US Letter, which shows colours as they are. A receipt of usual length leaves room at its foot. */
export const receiptStyle = `
  @page { size: letter; margin: 0; }
  * { box-sizing: border-box; margin: 0; print-color-adjust: exact; -webkit-print-color-adjust: exact; }
  body {
    display: flex; flex-direction: column; min-height: 10.98in; border-top: 10px solid #4eff12;
    color: #17201a; background: #fff; font: 14px/1.5 Roboto, 'Helvetica Neue', Arial, sans-serif;
    overflow-wrap: anywhere;
  }
  header { display: flex; align-items: center; gap: 16px; padding: 28px 48px; color: #f5faed; background: #08100d; }
  header img { width: 56px; height: 56px; }
  header img[src=''] { display: none; }
  .brand { flex: 1; }
  .brand strong { display: block; font-size: 22px; letter-spacing: 3px; }
  .brand span { color: #93a08f; }
  .title { text-align: right; }
  h1 { font-size: 20px; letter-spacing: 1px; }
  .badge {
    display: inline-block; margin-top: 8px; padding: 4px 12px; border-radius: 12px;
    color: #030604; background: #4eff12; font-size: 11px; font-weight: bold; letter-spacing: 1px;
  }
  main { display: flex; flex-direction: column; gap: 24px; padding: 32px 48px; }
  .columns { display: flex; gap: 32px; }
  .columns > * { flex: 1; min-width: 0; }
  .right { text-align: right; }
  h2 { margin-bottom: 8px; color: #5d6a60; font-size: 11px; letter-spacing: 1.4px; text-transform: uppercase; }
  .large { font-size: 18px; font-weight: bold; }
  table { width: 100%; border-collapse: collapse; }
  th, td { padding: 12px; border-bottom: 1px solid #d9e0d8; text-align: left; vertical-align: top; }
  th { color: #5d6a60; background: #f1f5ef; font-size: 11px; letter-spacing: 1.4px; text-transform: uppercase; }
  th + th, td + td { text-align: right; white-space: nowrap; }
  .block { padding: 20px; border: 1px solid #d9e0d8; border-radius: 12px; }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 6px 16px; }
  dt { color: #5d6a60; }
  dd { font-weight: bold; text-align: right; }
  .total { color: #d3deca; background: #08100d; }
  .total h2 { color: #93a08f; }
  .sum { margin: 12px 0; color: #4eff12; font-size: 30px; font-weight: bold; line-height: 1.2; }
  .references { display: grid; grid: auto auto / 1fr 1fr; grid-auto-flow: column; column-gap: 32px; background: #f1f5ef; }
  .references p { font: 12px/1.5 'Roboto Mono', Menlo, monospace; }
  footer {
    display: flex; justify-content: space-between; gap: 32px; margin: auto 48px 0; padding: 20px 0 32px;
    border-top: 1px solid #d9e0d8; color: #5d6a60; font-size: 12px;
  }
`;
