import { useState } from 'react';
import { Example, Tries } from './Example';

/** Buttons that open dialogs, and the last answer or cancellation. */
export function Asking({ title, questions }: { title: string; questions: Record<string, () => Promise<unknown>> }) {
  const [answer, setAnswer] = useState<unknown>();
  const run = (ask: () => Promise<unknown>) =>
    ask().then(
      (value) => setAnswer(value ?? 'nothing'),
      () => setAnswer('cancelled'),
    );
  const tries = Object.fromEntries(Object.entries(questions).map(([name, ask]) => [name, () => run(ask)]));
  return (
    <Example title={title} answer={answer}>
      <Tries tries={tries} />
    </Example>
  );
}
