/**
 * Characters that change the direction in which a text reads. With them anybody's name could show as the company's, and
 * a program's file name as that of a document.
 */
const MARKS = /[\u202a-\u202e\u2066-\u2069]/g;

export const withoutMarks = (text: string) => text.replace(MARKS, '');
