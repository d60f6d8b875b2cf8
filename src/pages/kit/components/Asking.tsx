import { useState } from 'react';
import { Example, Tries } from './Example';

/** Buttons that open dialogs, and the last answer or cancellation. */
export function Asking({ title, questions }: { title: string; questions: Record<string, () => Promise<unknown>> }) {
  const [answer, setAnswer] = useState<unknown>();
  const tries = Object.entries(questions).map(([name, ask]) => [
    name,
    () =>
      ask().then(
        (value) => setAnswer(value ?? 'nothing'),
        () => setAnswer('cancelled'),
      ),
  ]);
  return (
    <Example title={title} answer={answer}>
      <Tries tries={Object.fromEntries(tries)} />
    </Example>
  );
}
