/** A page for any PDF viewer. Its text is Latin, since the standard fonts have no Cyrillic letters. */
const pdf = (title: string) => {
  const text = `BT /F1 24 Tf 72 720 Td (${title.replace(/[()\\]/g, '')}) Tj ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let body = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const at = body.length;
    body += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(at).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  body += `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\n`;
  return `${body}startxref\n${body.lastIndexOf('xref\n0')}\n%%EOF\n`;
};

const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 90"><rect width="120" height="90" fill="#fff"/><path d="M10 10h100v70H10zM60 10v40M10 50h100" fill="none" stroke="#333" stroke-width="3"/></svg>`;

/** The sample files of a record. */
export const DOCUMENTS = [
  {
    name: 'Договор на оказание услуг агентства недвижимости.pdf',
    mime: 'application/pdf',
    text: pdf('Dogovor'),
  },
  { name: 'Схема проезда.svg', mime: 'image/svg', text: svg },
  {
    name: 'Список документов.txt',
    mime: 'text/plain',
    text: 'Паспорт\nСНИЛС\nСогласие на обработку данных\n',
  },
];

/** The recording of a call: a quiet tone that changes every second. */
const call = (seconds: number) => {
  const rate = 8000;
  const samples = new Uint8Array(rate * seconds);
  for (let at = 0; at < samples.length; at++) {
    const pitch = 330 + 55 * (Math.floor(at / rate) % 3);
    samples[at] = 128 + Math.round(24 * Math.sin((at * 2 * Math.PI * pitch) / rate));
  }
  const head = Buffer.alloc(44);
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.write('data', 36);
  head.writeUInt32LE(samples.length, 40);
  return Buffer.concat([head, samples]);
};

export const CALL_RECORD = { name: 'Запись разговора.wav', mime: 'audio/wav', bytes: call };

/** The lengths of a communication's calls in seconds, in order. */
export const callsOf = (id: number) => [3 + (id % 5) * 9, 4, 75].slice(0, 1 + ((id % 4) % 3));
