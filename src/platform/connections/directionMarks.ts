/**
 * Unicode characters that reverse the direction of text. With them, a user's name could look like the company's, and a
 * program's file name like a document's.
 */
const MARKS = /[\u202a-\u202e\u2066-\u2069]/g;

export const withoutMarks = (text: string) => text.replace(MARKS, '');
