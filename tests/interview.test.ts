import { expect, openAt, openTask, record, test } from './app'

test.use({ locale: 'en-US' })

test('saves the second interview with the approval, and shows it to the next approver', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const before = await page.evaluate(async () => {
    const answer = await fetch('/pb/crewInterviewInfo/query/getInfoById?id=crew-interview')
    return (await answer.json()).data
  })
  await openTask(page, 'Gu Chengze applies')

  const interviews = page.getByRole('tab', { name: 'Interview info' })
  await interviews.click()
  const skill = page.locator('.van-field', { hasText: 'Professional knowledge' })
  await skill.click()
  await page.locator('.van-picker-column__item', { hasText: 'Low' }).click()
  await page.getByText('Confirm', { exact: true }).click()
  const opinion = page.locator('.van-field', { hasText: 'Overall assessment' }).getByRole('textbox')
  await opinion.fill('Calm and careful')
  const expectInputKept = async () => {
    await expect(skill.getByRole('textbox')).toHaveValue('Low')
    await expect(opinion).toHaveValue('Calm and careful')
  }

  await page.getByRole('tab', { name: 'Basic info' }).click()
  await page.getByText('Attachments').click()
  await expect(page.getByText('Sea service.pdf')).toBeVisible()
  await page.goBack()
  await interviews.click()
  await expectInputKept()
  const approve = page.getByRole('button', { name: 'Approve' })
  await approve.click()
  await page.getByText('Cancel', { exact: true }).click()
  await expectInputKept()

  const sent = record(page)
  const save = '**/saveCrewInterviewInfo'
  await page.route(save, (route) => route.fulfill({ json: { code: 'SYS_001', message: 'refused' } }))
  await approve.click()
  const rejected = page.waitForResponse(save)
  await page.getByPlaceholder(/./).fill('Take him')
  await page.getByText('Done').click()
  await (await rejected).finished()
  await page.unroute(save)
  await page.getByText('Done').click()
  await expect(page.locator('.nv-task').first()).toBeVisible()
  await expect(page.getByText('Gu Chengze applies')).toHaveCount(0)

  const [first, second] = before.detailInfos
  const marks = ['低', '中', '高', '高', '高', 'Calm and careful']
  const filledIn = {
    ...second,
    interviewPerson: 'Technical Manager Chen Lixin',
    interviewDutyId: 'technicalChief',
    interviewDate: await page.evaluate(() => new Date().toLocaleDateString('sv-SE')),
    serviceDetail: marks.map((itemData, index) => ({ ...second.serviceDetail[index], itemData })),
  }
  const saved = { name: 'saveCrewInterviewInfo', fields: { ...before, detailInfos: [first, filledIn] } }
  expect(sent.filter((one) => /save|handle/.test(one.name))).toEqual([
    saved,
    saved,
    {
      name: 'handle',
      fields: { taskId: before.taskId, approved: true, auditMind: 'Take him', needReapply: true },
    },
  ])

  await signIn('gaomingyuan')
  await openAt(page, '#/crew/assess/list')
  const card = page.locator('.nv-card', { hasText: 'Gu Chengze' })
  await expect(card).toContainText('Awaiting approval')
  await card.click()
  await interviews.click()
  await expect(page.getByText('Calm and careful')).toBeVisible()
  await page.getByRole('tab', { name: 'Review info' }).click()
  await expect(page.getByText('Take him')).toBeVisible()
})

test('requires a second interview with an interviewer for an approval', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const approve = page.getByRole('button', { name: 'Approve' })
  const missing = page.getByText('Interviewer is required')

  await openAt(page, '#/crew/assess/detail?id=interview-2')
  await approve.click()
  await expect(missing).toBeVisible()

  await openAt(page, '#/crew/assess/detail?id=crew-interview')
  await page.getByRole('tab', { name: 'Interview info' }).click()
  const interviewer = page.locator('.van-field', { hasText: 'Interviewer' })
  await interviewer.getByRole('textbox').fill('')
  await expect(missing).toBeHidden()
  await page.getByRole('tab', { name: 'Basic info' }).click()
  await approve.click()
  await expect(missing).toBeVisible()
  await expect(interviewer).toContainText('cannot be empty')
  await expect(interviewer).toBeInViewport()

  // An interview that was held before is read-only, and can be approved as it is.
  await openAt(page, '#/crew/assess/detail?id=interview-1')
  await page.getByRole('tab', { name: 'Interview info' }).click()
  await expect(page.getByText('Agreed to hire.')).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await approve.click()
  await expect(page.getByText('Done')).toBeVisible()
})

test("fills in the user's role and name in Chinese, although they use the client in English", async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.route('**/getCurrentUserInfo', async (route) => {
    const answer = await (await route.fetch()).json()
    const majorRole = { ...answer.data.majorRole, roleName: '技术经理', roleNameEn: 'Technical Manager' }
    Object.assign(answer.data, { staffName: '陈立新', staffNameEn: 'Chen Lixin', majorRole })
    await route.fulfill({ json: answer })
  })
  await page.reload()
  await expect(page.getByText('Chen Lixin')).toBeVisible()
  const stored = () => page.evaluate(() => JSON.parse(localStorage.user).staffName)
  await expect.poll(stored).toBe('陈立新')
  for (const [path, field] of [
    ['crew/assess/detail?id=crew-interview', 'Interviewer'],
    ['systemPhotoUpload/add', 'Recorded by'],
    ['maintain/maintenanceAddReport', 'Performed by'],
    ['spares/SparesApplyAdd', 'Applicant'],
  ]) {
    await openAt(page, `#/${path}`)
    if (path.startsWith('crew')) await page.getByRole('tab', { name: 'Interview info' }).click()
    await expect(page.getByLabel(field, { exact: true })).toHaveValue('技术经理 陈立新')
  }

  await openAt(page, '#/spares/inStoreEdit?id=sparepart-in-store')
  await page.getByLabel('Accepted by').click()
  await expect(page.locator('.van-picker-column__item').first()).toHaveText('技术经理 陈立新')
  await openAt(page, '#/systemSecurity/beOnDutySecurity/list')
  await page.locator('.nv-card').first().click()
  const inspector = page.getByLabel('Inspector').first()
  await inspector.fill('')
  await page.getByRole('button', { name: 'Unsatisfactory' }).first().click()
  await expect(inspector).toHaveValue('技术经理 陈立新')
})
