import { main, nextID, page, refuse } from '../service';

main('/UserHandler/CreateFeedback', ({ body: { Feedback }, user, world }) => {
  if (!Feedback.Content) refuse(1001, '請輸入反饋內容');
  user.feedbacks.unshift({
    ID: nextID(user.feedbacks),
    ...Feedback,
    ReadStatus: 1,
    Extra: '',
    CreatedAt: new Date(world.now()).toISOString(),
    ReplyAt: '',
  });
  return {};
});

main('/UserHandler/GetFeedbacks', ({ body, user }) => ({ Feedbacks: page(user.feedbacks, body).items }));

main('/UserHandler/GetFeedbackByID', ({ body, user }) => {
  const feedback = user.feedbacks.find(({ ID }) => ID === body.ID) ?? refuse(1001, '反饋不存在');
  feedback.ReadStatus = 2;
  return feedback;
});

main('/UserHandler/GetReportType', ({ world }) => ({ List: world.reportTypes }));

main('/UserHandler/UserReport', ({ body, user, world }) => {
  if (!world.reportTypes.some(({ ID }) => ID === body.ReportTypeID)) refuse(1001, '請選擇舉報原因');
  world.inbox.push({ from: user.info.ID, subject: 'report', content: body });
  return {};
});

main('/Util/UtilHandler/CreateAdvertiser', ({ body, visitor, world }) => {
  if (!body.Name) refuse(1001, '請輸入名稱');
  world.inbox.push({ from: visitor?.info.ID, subject: 'cooperation', content: body });
  return {};
});
